/// <summary>Lets an animator go on while the game's time stands still.</summary>
public class AniTimeScaleIgnore : EngineComponent
{
    public Animator? ani;

    public override void Start()
    {
        if (ani != null)
            ani.isUnscaled = true;
    }
}
