/// <summary>One file that has to come from the server.</summary>
public class VaelURUpdateFileTask
{
    public const int State_NoStart = 0;

    /// <summary>The whole file stands at <see cref="savePath"/>.</summary>
    public const int State_Downloaded = 1;

    /// <summary>Unpacked, checked and ready for use.</summary>
    public const int State_Processed = 2;

    /// <summary>Given up.</summary>
    public const int State_Error = -1;

    public int state = State_NoStart;

    /// <summary>The file's name on the server, with its version.</summary>
    public string fileName = "";

    /// <summary>The name under which it arrives here, still packed.</summary>
    public string fileNameOut = "";

    public string savePath = "";
    public string url = "";

    /// <summary>The name in the index.</summary>
    public string abName = "";

    /// <summary>It was given up because it could not be written here.</summary>
    public bool isUnwritten;

    public bool isGZ;
    public string abHash = "";
    public string abSign = "";
    public bool disableTextEnc;
    public long size;
}
