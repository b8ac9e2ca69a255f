-- Tells where scripts spend their time: looks again and again which function runs, and prints the busiest when it stops.
local Profiler = {}

function Profiler:start()
    local samples = {}
    self.samples = samples
    debug.sethook(function()
        local running = debug.getinfo(2, "S")
        local place = running.short_src .. ":" .. running.linedefined
        samples[place] = (samples[place] or 0) + 1
    end, "", 1000)
end

function Profiler:stop()
    debug.sethook()
    local places, all = {}, 0
    for place, count in pairs(self.samples) do
        places[#places + 1] = place
        all = all + count
    end
    table.sort(places, function(a, b) return self.samples[a] > self.samples[b] end)
    for i = 1, math.min(#places, 20) do
        print(("%5.1f%%  %s"):format(100 * self.samples[places[i]] / all, places[i]))
    end
end

return Profiler
