using Engine.Loop;

namespace Engine.Devices;

/// <summary>Provides the advertising id. A desktop has none, so the player is never tracked.</summary>
public static class Privacy
{
    private static readonly ProcessValue<string> s_advertisingId = new("");

    /// <summary>Empty, unless a test sets one.</summary>
    public static string AdvertisingId
    {
        get => s_advertisingId.Value;
        set => s_advertisingId.Value = value;
    }

    public static Task<string> GetAdvertisingId() => Task.FromResult(AdvertisingId);
}
