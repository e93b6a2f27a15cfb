namespace Engine.Desktop.Host;

/// <summary>Pictures that are kept while the game runs by itself; no other frame is drawn.</summary>
public sealed class Film(string folder)
{
    /// <summary>Letters take two frames to settle on their pixels.</summary>
    public const int SettlingFrames = 3;

    private string? _name;
    private int _framesLeft;

    /// <summary>True until the picture that was asked for is on the disk.</summary>
    public bool IsTaking => _name is not null;

    public void Take(string name)
    {
        Directory.CreateDirectory(folder);
        _name = name;
        _framesLeft = SettlingFrames;
    }

    /// <summary>The file for the frame that was drawn just now, if it is the one to keep.</summary>
    internal string? Develop()
    {
        if (--_framesLeft > 0)
            return null;

        string file = Path.Combine(folder, _name + ".png");
        _name = null;
        return file;
    }
}
