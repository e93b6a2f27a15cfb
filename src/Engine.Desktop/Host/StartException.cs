namespace Engine.Desktop.Host;

/// <summary>The game can't start, for a reason that whoever started it can mend.</summary>
public sealed class StartException(string message) : Exception(message);
