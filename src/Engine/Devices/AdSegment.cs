namespace Engine.Devices;

/// <summary>The player data that is passed to an ad network.</summary>
/// <param name="IsPaying">The player has bought something.</param>
/// <param name="UserCreationDate">In Unix seconds.</param>
/// <param name="PurchaseTotal">In US dollars.</param>
public sealed record AdSegment(bool IsPaying, long UserCreationDate, double PurchaseTotal);
