namespace Engine.Devices;

/// <summary>What the graphics driver tells about the card. What it does not tell is empty or 0.</summary>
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
