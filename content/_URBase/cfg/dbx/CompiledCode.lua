-- The Lua side of components whose code was written from C#.

function EngineBridge.bind(bridge, className, data, objects)
    local class = FindGlobal(className) or error("there is no class " .. className)
    local object = class:New()
    object.bridge, object.data, object.objects = bridge, data, objects
    bridge:BindData(object)
    return object
end

function EngineBridge.addComponent(object, className)
    local bridge = object:AddComponent(CompiledLua.BridgeComponent)
    bridge:Bind(EngineBridge.bind(bridge, className, "", nil), className)
    return bridge
end

-- A start may wait, so it runs as a coroutine.
function BridgeComponentStart(object, start)
    StartCoroutine(function() start(object) end)
end
