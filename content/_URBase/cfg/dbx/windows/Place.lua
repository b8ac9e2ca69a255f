-- A place on the star map with a story of its own: an event after the other, each with two answers. It leaves the map when the story is over.
-- What has happened stands in the state "Places", which the server sets. It looks like a signal: GUI/MessageBox/MessageBoxSignal.
require "windows/Signal"

Place = {}

local violet = VaelColor.HexStrToColor("c9a0ffff")

function Place.Record()
    local text = ZTWorldData.scStates:GetStr("Places", false)
    return text ~= "" and JsonNode.Parse(text) or nil
end

-- What happens there next; nil when nothing does yet, or any more.
function Place.Event(point)
    local record = Place.Record()
    local id = record and record:Has(tostring(point.id)) and record:get(tostring(point.id)).asInt or 1
    for _, event in pairs(point.events) do
        if event.id == id and Place.IsDue(point, event) then return event end
    end
end

function Place.IsDue(point, event)
    return Missions.IsDue(event.condition) and (event.condition == "" or not Session.answered[point.id])
end

function Place.IsThere(point) return Place.Event(point) ~= nil end
function Place.Waiting() return 1 end

function Place.ShowPoint(row, point)
    Missions.ShowPoint(row, point, violet, function() Place.Show(point) end)
end

-- Somebody may have a word about it first.
function Place.Show(point)
    local event = Place.Event(point)
    if not Scene.PlayNamed(event.preDialog, function() Place.Ask(point, event) end) then Place.Ask(point, event) end
end

function Place.Ask(point, event)
    Signal.Open(true, function(view, box) Place.Fill(view, box, point, event) end)
end

function Place.Fill(view, box, point, event)
    view:Text("Box/Title/Text", Missions.Name(point))
    view:Picture("Box/Call/Caller/Window/Picture", "hulls", point.icon)
    view:Text("Box/Call/Name", VaelLocalization.GetScene("PlaceName", point.title .. "_" .. event.id))
    view:Text("Box/Call/Words", VaelLocalization.GetScene("PlaceWords", point.title .. "_" .. event.id))
    Signal.ShowAnswers(view, event.results, function(result)
        return {
            text = VaelLocalization.GetScene("PlaceAnswer", result.langText),
            costs = Answers.Costs(result.consumes),
            rewards = Answers.Rewards(result.rewards),
            choose = function(answer)
                box:Exit(ModalDialogExitCode.Close)
                if Place.Event(point) ~= event then return end     -- answered meanwhile
                StartCoroutine(function()
                    local offer = Answers.Pay("Place", tostring(point.id), result.name, answer.costs)
                    if not offer then return end
                    Session.answered[point.id] = true
                    Answers.Take(offer, VaelLocalization.GetNullIfNull("PlaceReply", result.langText))
                    Scene.PlayNamed(event.completeDialog)
                    if result.guideStage ~= "" then VaelUIGuide.Show(result.guideStage) end
                end)
            end,
        }
    end)
end
