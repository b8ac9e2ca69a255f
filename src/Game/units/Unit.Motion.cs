/// <summary>Where a unit is and how it moves. Its controllers move it; everybody else gives commands or pushes.</summary>
public partial class Unit
{
    // Read by everybody, written each frame from the transform. Cheaper than the transform, and the same for all within a frame.
    public Vector3 position;
    public float rotateZ;
    public Vector3 up;
    public Vector2 rigidVelocity;
    public float rigidAngularVelocity;

    // From the engine's values. Scripts may change speed and force; the original ones stay.
    public float moveSpeed, moveSpeedMin, moveSpeedMax, moveSpeedOriginal;
    public float moveSpeedBuffAdd;
    public float rotateSpeed;
    public float moveForce = 60, rotateTorque = 100, moveForceOriginal = 60;

    /// <summary>How much of its thrust its mind asks for.</summary>
    public float throttle = 1;

    /// <summary>Only large and middle ships have one.</summary>
    public Body2D? rigid;

    /// <summary>It stands still while its weapon fires.</summary>
    public bool inWeaponFireFreeze;

    public float moveSpeedBuffed => InSpeedRange(moveSpeed + moveSpeedBuffAdd);

    /// <summary>What buffs and scripts leave of its usual speed, or make of it. Everything that moves a unit counts with it.</summary>
    public float speedShare => InSpeedRange(moveSpeedOriginal) is > 0 and var usual ? moveSpeedBuffed / usual : 1;

    /// <summary>Its push at full power. Drag makes speed of it, in the same share.</summary>
    public float thrust => moveForce * throttle * speedShare;

    public float faceAngle => rotateZ;
    public Vector3 faceDir => up;
    public Vector3 front => position + up * (boundRadius * 1.25f);
    public bool inMoving => unitCtrls.inMoving;
    public Vector3 velocity => unitCtrls.velocity;
    public float speed => unitCtrls.speed;
    public bool isBlocked => unitCtrls.isBlocked;
    public bool inTeleport => unitCtrls.inTeleport;
    public bool isInWeaponFire => unitCtrls.inWeaponFire;

    // The inner radius for marks around it, the outer one for all distances.
    public float boundRadius => model!.boundRadius;
    public Bounds bound => model!.bound;
    public Vector3 boundCenter2 => model!.boundCenter2;
    public float boundRadius2 => model!.boundRadius2;
    public float shieldRadius => shieldInfo.shieldRadiusX;
    public Vector3 shieldCenter => new(shieldInfo.shieldOffsetX, shieldInfo.shieldOffsetY, 0);
    public Transform? tempEffectNode => model!.effectTempNode;
    public Transform? genDefaultNode => model!.extraDefaultNode;
    public PositionIndicatorCtrl positionIndicatorCtrl => field = field == null ? PositionIndicatorCtrl.CreateCtrl(transform) : field;

    /// <param name="cmd">One of <see cref="UnitCtrlCmd"/>.</param>
    public virtual void Command(int cmd) => Command(cmd, default, default, null);

    public virtual void Command(int cmd, Vector3 p1) => Command(cmd, p1, default, null);
    public virtual void Command(int cmd, Vector3 p1, Vector3 p2) => Command(cmd, p1, p2, null);
    public virtual void Command(int cmd, Vector3 p1, object? data) => Command(cmd, p1, default, data);

    /// <summary>
    /// From the AI: in each physics step for ships with a body, each frame for all others.
    /// A second point without meaning is ConstBattle.InvalidVector, never zero.
    /// </summary>
    public virtual void Command(int cmd, Vector3 p1, Vector3 p2, object? data)
    {
        if (!isFree)
            unitCtrls.Command(cmd, p1, p2, data);
    }

    public virtual void EffectAction(string actionName) => EffectAction(actionName, 0, "", null);
    public virtual void EffectAction(string actionName, float time, string param, object? data) => unitCtrls.EffectAction(actionName, time, param, data);
    public virtual void EffectActionStop(string actionName) => unitCtrls.EffectActionStop(actionName);

    public virtual void Teleport(Vector3 position, float faceAngle, float time)
    {
        unitCtrls.Teleport(position, faceAngle, time);
        if (inTeleport)
            Leave();
    }

    /// <summary>From a weapon. Simple units stand still for so many seconds, or until it ends.</summary>
    public virtual void StartWeaponFire(Weapon weapon, BulletTarget target, float fireFreezeTime, bool rotateFollowTarget)
    {
        if (isFree)
            return;
        if (unitClass == UnitClass.Simple)
        {
            inWeaponFireFreeze = true;
            if (fireFreezeTime > ConstBattle.WeaponFireFreezeManual)
                BattleTimer.DelayCall(this, fireFreezeTime, static u => u.EndWeaponFire());
        }

        unitCtrls.StartWeaponFire(weapon, target, fireFreezeTime, rotateFollowTarget);
    }

    public virtual void EndWeaponFire()
    {
        if (isFree)
            return;
        inWeaponFireFreeze = false;
        unitCtrls.EndWeaponFire();
    }

    /// <summary>Puts it there at once and tells everything that follows it.</summary>
    public virtual void MoveCtrlResetPosition(Vector3 position, float faceAngle)
    {
        (transform.position, transform.angle) = (Finite(position), Finite(faceAngle));
        NotePose();
        unitCtrls.OnResetPosition(position, faceAngle);
        model.Live()?.PositionReset();
    }

    // For controllers alone: they keep the cached pose right.
    public void MoveCtrlPosition(Vector3 position) => transform.position = this.position = Finite(position) with { Z = 0 };

    public void MoveCtrlUp(Vector3 up)
    {
        transform.up = Finite(up).Flat();
        this.up = up;
        rotateZ = transform.angle;
    }

    public void MoveCtrlRotateZ(float rotateZ)
    {
        transform.angle = Finite(rotateZ);
        this.rotateZ = transform.angle;
        up = transform.up.WithDepth(0);
    }

    /// <summary>Gives it a body, or its own weight back to the one it has.</summary>
    public void SetupRigidbody()
    {
        rigid = sceneObject.Need<Body2D>();
        rigid.bounce = 0.8f;
        rigid.drag = 2;
        rigid.angularDrag = 5;
        rigid.mass = engineInfo.weight;
    }

    // For blows, wakes and tractor beams; nothing happens to a unit without a body.
    public virtual void MoveCtrlRigidAddForce(Vector2 force, bool forceOrImpluse) => rigid.Live()?.AddForce(Finite(force), isImpulse: !forceOrImpluse);
    public virtual void MoveCtrlRigidAddForceAtPosition(Vector2 force, Vector2 position) => rigid.Live()?.AddForceAt(Finite(force), Finite(position));
    public virtual void MoveCtrlRigidAddTorque(float torque, bool forceOrImpluse) => rigid.Live()?.AddTorque(Finite(torque), isImpulse: !forceOrImpluse);

    public virtual void MoveCtrlRigidAddVelocity(Vector2 velocity)
    {
        if (rigid != null)
            rigid.velocity += Finite(velocity);
    }

    public virtual void CtrlRigidAddAngularVelocity(float velocity)
    {
        if (rigid != null)
            rigid.angularVelocity += Finite(velocity);
    }

    public virtual void MoveCtrlRigidVelocity(Vector2 velocity)
    {
        if (rigid != null)
            rigid.velocity = Finite(velocity);
    }

    public virtual void MoveCtrlRigidAngularVelocity(float velocity)
    {
        if (rigid != null)
            rigid.angularVelocity = Finite(velocity);
    }

    public virtual void MoveCtrlRigidFreeze(bool isFreeze)
    {
        if (rigid != null)
            rigid.isFrozen = isFreeze;
    }

    // A ship whose place is no number is lost for good.
    private static Vector2 Finite(Vector2 push) => new(Finite(push.X), Finite(push.Y));
    private static Vector3 Finite(Vector3 place) => new(Finite(place.X), Finite(place.Y), Finite(place.Z));
    private static float Finite(float push) => float.IsFinite(push) ? push : throw new ArgumentException($"A ship cannot be moved by {push}.");

    private float InSpeedRange(float speed) => Math.Max(moveSpeedMin, Math.Min(speed, moveSpeedMax));
}
