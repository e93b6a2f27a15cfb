using Tilewind.Player;

namespace Tilewind.Backend.Records.Account;

/// <summary>An uploaded save, as Base64 of the deflated message, and how far it has come.</summary>
public readonly record struct BCPlayerProgressEntity(PlayerProgress PlayerProgress, string? GameData);
