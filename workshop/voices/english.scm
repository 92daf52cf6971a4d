;; Festival's part in speaking English: (say "line.txt" "line.raw" 22050) writes samples, and answers with a line.
(voice_cmu_us_slt_arctic_hts)

(define (keep sentence)
  (utt.wave.resample sentence line_rate)
  (wave.save.data.fp (utt.wave sentence) line_file 'raw nil))
(set! tts_hooks (list utt.synth keep))

(define (say text out rate)
  (set! line_rate rate)
  (set! line_file (fopen out "wb"))
  (unwind-protect
    (begin (tts_file text nil) (fclose line_file) (format t "{}\n"))
    (format t "{\"fault\": \"festival cannot read this\"}\n"))
  (fflush nil))
