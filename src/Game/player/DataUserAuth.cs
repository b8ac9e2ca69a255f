/// <summary>Who is signed in.</summary>
public class DataUserAuth
{
    public string nickName = "";
}
