/// <summary>A great battle must leave room in its frames for all else.</summary>
internal static class PhysicsFigures
{
    /// <summary>
    /// The battle is built and warmed before the measuring begins, and each measured frame goes on
    /// from the one before.
    /// </summary>
    [Figure(2, FigureAttribute.Milliseconds)]
    public static double BattlePhysics() => Measure.Milliseconds(WarmBattle().Frame);

    [Figure(0, FigureAttribute.Bytes)]
    public static double BattlePhysicsBytes() => Measure.Bytes(WarmBattle().Frame);

    /// <summary>A frame in which 200 ships among each other decide where to go, ten times a second each.</summary>
    [Figure(0.5, FigureAttribute.Milliseconds)]
    public static double Steering() => Measure.Milliseconds(Crowd());

    [Figure(0, FigureAttribute.Bytes)]
    public static double SteeringBytes() => Measure.Bytes(Crowd());

    /// <summary>
    /// 300 frames are five seconds of battle, in which code is compiled and lists can grow, so that
    /// this does not count in the figures.
    /// </summary>
    private static BattleLoad WarmBattle()
    {
        var battle = new BattleLoad();
        for (var i = 0; i < 300; i++)
            battle.Frame();
        return battle;
    }

    /// <summary>
    /// Builds the scene at once and returns only the step, so that Measure sees nothing of the
    /// building. The fixed seed places the ships alike in each run.
    /// </summary>
    private static Action Crowd()
    {
        var random = new Random(3);
        var perceiver = new SceneObject("Perceiver").Add<SteeringPerceiver>();
        var environment = perceiver.sceneObject.Add<SteeringEnvironment>();
        environment.label = "Ships";
        for (var i = 0; i < 200; i++)
        {
            var ship = new SceneObject("ship");
            ship.transform.position = new Vector3(random.Next(-120, 120), random.Next(-100, 100), 0);
            ship.Add<SteeringMark>().radius = 4;
            environment.objects.Add(ship);

            var tool = new SceneObject("tool", ship.transform);
            tool.Add<SteeringFilter>().perceiver = perceiver;
            tool.Add<SteeringContext>();
            // The goal is the ship's place mirrored at the centre, (50, -30) to (-50, 30), so the
            // ways of the ships cross.
            tool.Add<FollowBehaviour>().targetPosition = -ship.transform.position;
            // The same text as the label of the environment above; the two must stay equal.
            tool.Add<AvoidBehaviour>().environments = ["Ships"];
            tool.Add<FleeBehaviour>().environments = ["Ships"];
        }

        for (var i = 0; i < 30; i++)
            GameLoop.Step(1 / 60f);
        return () => GameLoop.Step(1 / 60f);
    }
}
