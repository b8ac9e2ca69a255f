-- A wing of fighters on its round: up one side of the screen, and down the other. Template: Boot/Patrol.
Patrol = Class("Patrol")

-- It turns where nobody sees it.
local width, height = 400, 1200

function Patrol:Awake(object)
    self.transform = object.transform
    self.time = 0
    self:Update()
end

function Patrol:Update()
    self.time = self.time + EngineBridge.EngineTime.unscaledDeltaTime
    local turn = self.time / self.seconds * 2 * math.pi
    self.transform.localPosition = Vector3(math.sin(turn) * width, -math.cos(turn) * height, 0)
    self.transform.up = Vector2(math.cos(turn) * width, math.sin(turn) * height)
end
