public class ObjectPoolTest : EngineTest
{
    [Test]
    public void ObjectsComeBackInTheirOrder()
    {
        var template = new SceneObject("Row");
        Assert.That(VaelObjectPool.Get(template), Is.Null);
        VaelObjectPool.Init();

        var first = VaelObjectPool.Get(template)!;
        var second = VaelObjectPool.Get(template)!;
        VaelObjectPool.Free(first);
        VaelObjectPool.Free(first);
        VaelObjectPool.Free(second);
        VaelObjectPool.Init();
        Assert.That((first.isActive, first.transform.position), Is.EqualTo((false, VaelMath.FarawayVector3)));
        Assert.That(first.transform.parent!.name, Is.EqualTo("VaelObjectPool"));

        Assert.That(VaelObjectPool.Get(template), Is.SameAs(first));
        Assert.That(first.isActive, Is.True);
        Assert.That(VaelObjectPool.Get(template), Is.SameAs(second));
        VaelObjectPool.Free(first);
        first.Destroy();
        Assert.That(VaelObjectPool.Get(template), Is.Not.SameAs(first));
    }

    [Test]
    public void AnEffectComesBackByItself()
    {
        VaelObjectPool.Init();
        var effect = new SceneObject("Blast");
        new SceneObject("Sparks", effect.transform).Add<ParticleSystem>().duration = 2;
        effect.Add<VaelObjectPool_PSAutoFree>();
        Run(1.9f);
        Assert.That(effect.isActive, Is.True);
        Run(0.2f);
        Assert.That(effect.isActive, Is.False);

        Assert.That(VaelObjectPool.Get(new SceneObject("Blast")), Is.SameAs(effect));
        Run(1.9f);
        Assert.That(effect.isActive, Is.True);
    }

    [Test]
    public void PoolsOfOurOwnSortByType()
    {
        var pool = Add<Shells>();
        pool.Init(4);
        Assert.That(pool.Get(4), Is.Null);
        var shell = pool.Get(3)!;
        pool.Free(shell);
        pool.Free(shell);
        Assert.That(pool.Get(2), Is.Not.SameAs(shell));
        Assert.That((pool.Get(3), pool.Get(3) == shell), Is.EqualTo((shell, false)));
        Assert.That(shell.told, Is.EqualTo("rest;use;"));
    }

    [Test]
    public void ASecondLifeBeginsAsTheFirst()
    {
        var pool = new Spares<string, Torpedo>();
        var torpedo = new Torpedo { name = "Pike" };
        pool.Remember("Pike", torpedo);
        torpedo.fuel = 0;
        torpedo.name = "spent";
        torpedo.target = torpedo;
        torpedo.hits.Add(7);
        torpedo.uses++;
        var engine = torpedo.engine;
        pool.Add("Pike", torpedo);

        Assert.That(pool.TryTake("Pike", out var again) && again == torpedo);
        Assert.That((torpedo.fuel, torpedo.name, torpedo.target, torpedo.hits.Count), Is.EqualTo((5f, "Pike", (object?)null, 0)));
        Assert.That((torpedo.uses, torpedo.engine), Is.EqualTo((1, engine)));
    }

    [Test]
    public void LinkedListsSortStably()
    {
        var list = new VaelLinkedList<string>();
        foreach (var value in (string[])["c", "a1", "b", "a2", "x"])
            list.AddLast(value);
        list.RemoveIf(value => value == "x");
        list.Sort((a, b) => a[0] - b[0]);
        Assert.That(list, Is.EqualTo((string[])["a1", "a2", "b", "c"]));
    }

    private class Torpedo
    {
        public readonly List<int> hits = [];
        public object engine = new();
        public float fuel = 5;
        public string name = "";
        public object? target;
        [Lasting] public int uses;
    }

    private class Shell(int type) : IVaelRecyclableObject_Id
    {
        public string told = "";
        public int GetTypeId() => type;
    }

    private class Shells : VaelRecyclableObjectPool_MB_MultiId<Shell>
    {
        protected override Shell New(string name) => new(0);
        protected override Shell New(int typeId) => new(typeId);
        protected override void Reuse(Shell obj) => obj.told += "use;";
        protected override void Unuse(Shell obj) => obj.told += "rest;";
    }
}
