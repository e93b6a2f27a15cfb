namespace Tilewind.Player.Saving;

/// <summary>A saved game on its way to the server. Without bytes there is none.</summary>
public readonly record struct PlayerSavedGame(byte[]? Bytes, bool CouldGetProgress, PlayerProgress PlayerProgress);
