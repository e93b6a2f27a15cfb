using Tilewind.Backend.Records.Account;

namespace Tilewind.Player.Account;

/// <summary>The part of a login or save answer that concerns the saved game.</summary>
/// <param name="GameData">The server copy of the save, deflated and in Base64; null or empty when the local save stays.</param>
/// <param name="AdminGifts">Amounts by reward id that an administrator has granted.</param>
/// <param name="AdminGiftData">The texts to show with those gifts.</param>
public sealed record PlayerGameData(string? GameData, Dictionary<string, int>? AdminGifts, BCAdminGiftData? AdminGiftData)
{
    public bool HasServerCopy => !string.IsNullOrEmpty(GameData);
}
