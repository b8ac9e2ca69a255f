using System.Xml.Serialization;

// A small set of components, so that the examples in content/ read like those of the game.

public enum Answer { Yes, No, Close }

public sealed class PictureFile : EngineObject;

public class Picture : Component
{
    public PictureFile? image;
    public Color color = Color.white;
    public bool takesClicks;
}

public class Caption : Component
{
    public string style = "";

    [XmlText]
    public string text
    {
        get;
        set => field = value.Length < 100 ? value : throw new ArgumentException("a caption has one line");
    } = "";
}

public class PushButton : Component
{
    public string style = "plain";
    public Caption? caption;
}

public class AnswerButton : Component
{
    public Answer answer;
}

public class QuestionBox : EngineComponent
{
    public Caption title = null!;
    public Caption message = null!;
    public List<AnswerButton> answers = [];
    [XmlIgnore] public Action onClose = null!;
}

public class PartRow : Component
{
    public Picture icon = null!;
    public Caption partName = null!;
    public PushButton fit = null!;
}

public class RowList : Component
{
    public PartRow row = null!;
    public RectTransform content = null!;
}

[Record]
public class FirePoint
{
    public string name = "";
    public Vector2 place;
    public float angle;
    public SceneObject? glow;
}

public class Hull : Component
{
    public PictureFile picture = null!;
    public Vector2[] outline = [];
    public List<FirePoint> firePoints = [];
}

public record struct ColorKey
{
    public float at;
    public Color color;
}

public class Sparks : Component
{
    public float rate;
    public Vector2 speed;
    public Targets targets;
    public ColorKey[] colors = [];
}

public class Follower : Component
{
    public Transform target = null!;
}

/// <summary>Written wrongly on purpose: a copy does not get what stands behind the property, nor records of its own.</summary>
public class Forgetful : Component
{
    public class Friend
    {
        public SceneObject? where;
    }

    public List<Friend> friends = [];
    private string _mood = "";

    public string mood
    {
        get => _mood;
        set => _mood = value;
    }
}
