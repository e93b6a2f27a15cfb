namespace Tilewind.ContentBuilder.Building;

/// <summary>A mistake in the content, with the file and place where it is mended.</summary>
public sealed class ContentException(string file, string message, int line = 1) : Exception(message)
{
    public string File => file;

    public int Line => line;

    /// <summary>The form in which the build and editors understand an error.</summary>
    public override string ToString() => $"{File}({Line}): error CONTENT: {Message}";
}
