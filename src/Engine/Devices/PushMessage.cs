namespace Engine.Devices;

/// <summary>A message that a server sent to this device.</summary>
public sealed record PushMessage(string Id, IReadOnlyDictionary<string, string> Data)
{
    public string? Title { get; init; }

    public string? Text { get; init; }

    /// <summary>The player opened the game by it.</summary>
    public bool WasOpened { get; init; }
}
