namespace Engine.Devices;

/// <summary>What an ad network is told about the player.</summary>
/// <param name="IsPaying">The player has bought something.</param>
/// <param name="UserCreationDate">In Unix seconds.</param>
/// <param name="PurchaseTotal">In US dollars.</param>
public sealed record AdSegment(bool IsPaying, long UserCreationDate, double PurchaseTotal);
