namespace Tilewind.App.Platform;

/// <summary>Facts about the machine, captured on first use.</summary>
internal sealed record PlatformFacts(string DeviceId, string CountryCode, string AdvertisingId);
