// Packs from a folder.
#include "assets/packs.h"

#include "assets/pack_job.h"
#include "core/at_start.h"
#include "engine/system/claim.h"
#include "engine/system/device.h"
#include "engine/system/files.h"
#include "engine/system/log.h"
#include "engine/world/world.h"

#include <condition_variable>
#include <filesystem>
#include <fstream>
#include <functional>
#include <map>
#include <mutex>
#include <sstream>
#include <thread>

namespace {
std::string source = "packs";

struct KnownPack {
    std::string version; // the matching one
    double bytes = 0;    // once it is unpacked
};
/// Every pack that this version of the game knows.
std::map<std::string, KnownPack, std::less<>> known_packs() {
    std::istringstream all(files::read("packs.txt").value_or(""));
    std::map<std::string, KnownPack, std::less<>> packs;
    for (std::string line; std::getline(all, line);) {
        std::istringstream words(line);
        std::string pack;
        KnownPack known;
        words >> pack >> known.version >> known.bytes;
        if (!known.version.empty()) packs[pack] = known;
    }
    return packs;
}

/// Each line holds the size and the name of a file.
std::string first_missing(std::istream& lines, const std::function<std::string(const std::string&)>& place) {
    std::uintmax_t size = 0;
    for (std::string name; lines >> size && std::getline(lines >> std::ws, name);) {
        std::error_code missing;
        if (std::filesystem::file_size(place(name), missing) != size) return name;
    }
    return {};
}

class Worker {
  public:
    void give(std::shared_ptr<PackJob> job) {
        const std::lock_guard lock(mutex_);
        job_ = std::move(job);
        wake_.notify_one();
    }
    bool online() const { return online_; }

  private:
    void run(const std::stop_token& stop) {
        while (!stop.stop_requested()) {
            std::error_code none;
            online_ = std::filesystem::is_directory(folder_, none);
            std::unique_lock lock(mutex_);
            wake_.wait_for(lock, stop, std::chrono::seconds(2), [this] { return job_ != nullptr; });
            const auto job = std::exchange(job_, nullptr);
            lock.unlock();
            while (job && !stop.stop_requested() && job->work()) {}
        }
    }

    const std::string folder_ = source;
    std::atomic<bool> online_ = true;
    std::mutex mutex_;
    std::condition_variable_any wake_;
    std::shared_ptr<PackJob> job_;
    std::jthread thread_{[this](const std::stop_token& stop) { run(stop); }};
};

class LocalPacks : public PackService {
  public:
    bool check(std::string_view pack) const override {
        const auto marker = files::read(std::string(pack) + "/" + std::string(pack_marker));
        if (!marker) return false;
        std::istringstream lines(*marker);
        std::string version;
        std::getline(lines, version);
        const auto packs = known_packs();
        const auto known = packs.find(pack);
        if (known != packs.end() && version != known->second.version) return false;
        const auto place = [&](const std::string& name) { return files::path(std::string(pack) + "/" + name); };
        return first_missing(lines, place).empty();
    }

    int download(std::string_view pack) override {
        cancel(number_);
        PackOrder order{
            .pack = std::string(pack), .source = source, .packs = files::roots().packs, .refusal = claim::refusal()};
        for (const auto& [other, known] : known_packs()) {
            if (other == pack) order.version = known.version;
            if (other.starts_with(order.pack + "/")) order.others.push_back(other.substr(pack.size() + 1));
        }
        job_ = std::make_shared<PackJob>(std::move(order));
        if (check(pack))
            job_->state = PackState::complete;
        else if (worker_)
            worker_->give(job_);
        return ++number_;
    }

    PackProgress progress(int request) const override {
        if (request != number_ || !job_) return {};
        return {job_->state, double(job_->fetched), double(job_->size), job_->no_room, job_->cannot_write};
    }

    double lacking(std::span<const std::string_view> packs) const override {
        const auto known = known_packs();
        double all = 0, largest = 0;
        for (const std::string_view pack : packs) {
            const auto found = known.find(pack);
            const double bytes = found == known.end() ? 0 : found->second.bytes;
            all += bytes;
            largest = std::max(largest, bytes);
        }
        const auto free = room_for(files::roots().packs);
        const double least = hidden_limit_ ? 1 : 0;
        // While a pack is being unpacked, its archive lies beside it.
        return free ? std::max(least, all + largest + double(disk_reserve) - double(*free)) : least;
    }

    void cancel(int request) override {
        PackState running = PackState::running;
        if (request == number_ && job_) job_->state.compare_exchange_strong(running, PackState::cancelled);
    }

    void work_aside(bool on) { worker_ = on ? std::make_unique<Worker>() : nullptr; }
    void step() {
        if (worker_)
            device::change_facts().online = worker_->online();
        else if (job_)
            job_->work();
        if (job_ && job_->state == PackState::complete) hidden_limit_ = false;
        if (job_ && job_->state == PackState::failed && std::exchange(told_, number_) != number_) {
            log_book::note("pack not fetched: " + job_->fault);
            hidden_limit_ = job_->hidden_limit;
        }
    }

  private:
    int number_ = 0, told_ = 0;
    bool hidden_limit_ = false; // the last job that ended met one
    std::shared_ptr<PackJob> job_;
    std::unique_ptr<Worker> worker_;
};

LocalPacks local;
std::unique_ptr<PackService> other;
const AtStart steps{[] { world::before_steps([] { local.step(); }); }};
}

PackService& remote_assets() { return other ? *other : local; }
void set_remote_assets(std::unique_ptr<PackService> service) { other = std::move(service); }
std::string missing_content(const std::string& content) {
    constexpr auto list = "sizes.txt";
    std::ifstream lines(content + "/" + list);
    return lines ? first_missing(lines, [&](const std::string& name) { return content + "/" + name; }) : list;
}
void set_pack_source(std::string folder) { source = std::move(folder); }
void fetch_packs_aside(bool on) { local.work_aside(on); }
