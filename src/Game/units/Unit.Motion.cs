/// <summary>Where a unit is and how it moves. Its controllers move it; everybody else gives commands or pushes.</summary>
public partial class Unit
{
    // Read by everybody, written each frame from the transform. Cheaper than the transform, and the same for all within a frame.
    public Vector3 position;
    public float rotateZ;
    public Vector3 up;
    public Vector2 rigidVelocity;
    public float rigidAngularVelocity;

    // From the engine's values.
    public float moveSpeed, moveSpeedMin, moveSpeedMax;
    public int moveSpeedBuffAdd;
    public float rotateSpeed;
    public float moveForce = 60, rotateTorque = 100, moveForceOriginal = 60;

    /// <summary>Only large and middle ships have one.</summary>
    public Body2D? rigid;

    public float moveSpeedBuffed => Math.Clamp(moveSpeed + moveSpeedBuffAdd, moveSpeedMin, moveSpeedMax);
    public float faceAngle => rotateZ;
    public Vector3 faceDir => up;
    public Vector3 front => position + up * (boundRadius * 1.25f);
    public bool inMoving => unitCtrls.inMoving;
    public Vector3 velocity => unitCtrls.velocity;
    public float speed => unitCtrls.speed;
    public bool isBlocked => unitCtrls.isBlocked;
    public bool inTeleport => unitCtrls.inTeleport;

    // The inner radius for marks around it, the outer one for all distances.
    public float boundRadius => model!.boundRadius;
    public Bounds bound => model!.bound;
    public Vector3 boundCenter2 => model!.boundCenter2;
    public float boundRadius2 => model!.boundRadius2;
    public float shieldRadius => 0;
    public Vector3 shieldCenter => default;
    public Transform? tempEffectNode => model!.effectTempNode;
    public Transform? genDefaultNode => model!.extraDefaultNode;
    public PositionIndicatorCtrl positionIndicatorCtrl => field = field == null ? PositionIndicatorCtrl.CreateCtrl(transform) : field;

    /// <param name="cmd">One of <see cref="UnitCtrlCmd"/>.</param>
    public virtual void Command(int cmd) { }

    public virtual void Command(int cmd, Vector3 p1) { }
    public virtual void Command(int cmd, Vector3 p1, Vector3 p2) { }
    public virtual void Command(int cmd, Vector3 p1, object? data) { }

    /// <summary>From the AI: in each physics step for ships with a body, each frame for all others. A second point without meaning is ConstBattle.InvalidVector, never zero.</summary>
    public virtual void Command(int cmd, Vector3 p1, Vector3 p2, object? data) { }

    public virtual void EffectAction(string actionName) { }
    public virtual void EffectAction(string actionName, float time, string param, object? data) { }
    public virtual void EffectActionStop(string actionName) { }
    public virtual void Teleport(Vector3 position, float faceAngle, float time) { }

    /// <summary>Puts it there at once and tells everything that follows it.</summary>
    public virtual void MoveCtrlResetPosition(Vector3 position, float faceAngle) { }

    // For controllers alone: they keep the cached pose right.
    public void MoveCtrlPosition(Vector3 position) { }
    public void MoveCtrlUp(Vector3 up) { }
    public void MoveCtrlRotateZ(float rotateZ) { }
    public void SetupRigidbody() { }

    // For blows, wakes and tractor beams; nothing happens to a unit without a body.
    public virtual void MoveCtrlRigidAddForce(Vector2 force, bool forceOrImpluse) { }
    public virtual void MoveCtrlRigidAddForceAtPosition(Vector2 force, Vector2 position) { }
    public virtual void MoveCtrlRigidAddTorque(float torque, bool forceOrImpluse) { }
    public virtual void MoveCtrlRigidAddVelocity(Vector2 velocity) { }
    public virtual void CtrlRigidAddAngularVelocity(float velocity) { }
    public virtual void MoveCtrlRigidVelocity(Vector2 velocity) { }
    public virtual void MoveCtrlRigidAngularVelocity(float velocity) { }
    public virtual void MoveCtrlRigidFreeze(bool isFreeze) { }
}
