namespace Tilewind.Meta.Wallet.Flights;

/// <summary>Says how reward objects fly on one path.</summary>
public sealed record PathUidInstanceBasedFlightSettingsPair(string PathUid, InstanceBasedCurrencyFlightSettings Settings);
