/// <summary>The bars behind the stern of a large ship: its hull, its shield while that works, and how long its light guns fire on.</summary>
public class BattleUIHpBar : VaelView
{
    private const float OwnSize = 0.8f;

    public BattleUIGauge hull, shield;
    public Image barWeaponLight;

    /// <summary>Nothing can hit it before its towers have fallen.</summary>
    public Image imageSafe;

    private CanvasGroup _all = null!;
    private Unit _unit = null!;
    private Transform? _hpBarNode;
    private bool _isLoad;
    private float _lightWeaponFireTime;

    public void Init(Unit unit)
    {
        _unit = unit;
        _all = sceneObject.Need<CanvasGroup>();
        _all.alpha = 0;
        _hpBarNode = unit.model!.FindPoint("HpBar");
        shield.sceneObject.isActive = barWeaponLight.sceneObject.isActive = false;
        SetDefaultHpColor(unit);
    }

    public void SetSpecialHpColor(Color color) => hull.now.color = color;
    public void SetDefaultHpColor(Unit unit) => hull.now.color = unit.model!.styleMainColor;

    /// <summary>After the ship and the camera have moved.</summary>
    public override void LateUpdate()
    {
        if (_unit == null || !_unit.isAlive)
            return;
        if (!_isLoad)
        {
            _isLoad = true;
            hull.Begin(_unit.curHp, _unit.hp);
        }

        _all.alpha = ZTOption.battleShowHpBar ? 1 : 0;
        hull.Show(_unit.curHp, _unit.hp);
        ShowShield();
        ShowLightGuns();
        imageSafe.sceneObject.isActive = _unit.subUnits.Count > 0;
        Follow();
    }

    private void ShowShield()
    {
        var works = _unit.shield != null && _unit.shield.IsWorkAndActive();
        if (works != shield.sceneObject.isActive)
        {
            shield.sceneObject.isActive = works;
            if (works)
                shield.Begin(_unit.shield!.curHp, _unit.shield.hp);
        }

        if (works)
            shield.Show(_unit.shield!.curHp, _unit.shield.hp);
    }

    private void ShowLightGuns()
    {
        if (_unit is not AssembleUnit ship)
            return;
        barWeaponLight.sceneObject.isActive = ship.isLightWeaponFire;

        // Orders to fire add up.
        _lightWeaponFireTime = ship.isLightWeaponFire ? Math.Max(_lightWeaponFireTime, ship.lightWeaponFireTimer) : 0;
        if (ship.isLightWeaponFire)
            barWeaponLight.fillAmount = ship.lightWeaponFireTimer / _lightWeaponFireTime * BattleUIGauge.SlideLength;
    }

    private void Follow()
    {
        var place = _hpBarNode != null ? _hpBarNode.position : _unit.position - _unit.up * (_unit.boundRadius * 1.1f);
        transform.position = BattleCameraController.Camera.WorldToScreen(place) with { Z = transform.position.Z };
        transform.angle = _unit.rotateZ;
        imageSafe.transform.angle = 0;
        var scale = Math.Max(BattleCameraController.CameraScalePercent * OwnSize, 0.1f);
        transform.localScale = new Vector3(scale, scale, 1);
    }
}
