namespace Tilewind.ContentBuilder.Building;

/// <summary>An error in the content, with its file and position.</summary>
public sealed class ContentException(string file, string message, int line = 1) : Exception(message)
{
    public string File => file;

    public int Line => line;

    /// <summary>Formats the error so that the build and editors can parse it.</summary>
    public override string ToString() => $"{File}({Line}): error CONTENT: {Message}";
}
