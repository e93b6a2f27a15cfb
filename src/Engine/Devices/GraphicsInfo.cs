namespace Engine.Devices;

/// <summary>Describes the graphics card. Values that the driver does not report are empty or 0.</summary>
public sealed record GraphicsInfo
{
    public string Name { get; init; } = "";

    public int DeviceId { get; init; }

    public string Vendor { get; init; } = "";

    public int VendorId { get; init; }

    /// <summary>The graphics interface and its version.</summary>
    public string Version { get; init; } = "";

    public int MemoryMegabytes { get; init; }
}
