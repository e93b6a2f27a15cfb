namespace Tilewind.Meta.Wallet.Flights;

/// <summary>The flight settings of reward objects on one path.</summary>
public sealed record PathUidInstanceBasedFlightSettingsPair(string PathUid, InstanceBasedCurrencyFlightSettings Settings);
