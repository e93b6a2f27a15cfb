namespace Tilewind.App.Platform;

/// <summary>What the machine says about itself, as it was when somebody first asked.</summary>
internal sealed record PlatformFacts(string DeviceId, string CountryCode, string AdvertisingId);
