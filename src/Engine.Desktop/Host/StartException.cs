namespace Engine.Desktop.Host;

/// <summary>Thrown when the game cannot start for a reason that the user can fix.</summary>
public sealed class StartException(string message) : Exception(message);
