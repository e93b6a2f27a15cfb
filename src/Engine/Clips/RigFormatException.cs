namespace Engine.Clips;

/// <summary>A rig file says something that can't be; the message names the file and the place.</summary>
public sealed class RigFormatException(string file, string place, string problem)
    : Exception($"{file}: {place}: {problem}")
{
    public string File { get; } = file;

    public string Place { get; } = place;
}
