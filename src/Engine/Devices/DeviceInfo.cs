using System.Globalization;

namespace Engine.Devices;

/// <summary>Describes the machine that the game runs on.</summary>
public sealed record DeviceInfo
{
    /// <summary>An anonymous id that is stable for this machine and user.</summary>
    public string Id { get; init; } = "";

    public string Name { get; init; } = "";

    public string Model { get; init; } = "";

    public string OperatingSystem { get; init; } = "";

    /// <summary>The name under which content files know this kind of device.</summary>
    public string Platform { get; init; } = "Android";

    public string ProcessorType { get; init; } = "";

    public int ProcessorCount { get; init; } = 1;

    public int MemoryMegabytes { get; init; }

    /// <summary>The language and country that the player set for the machine.</summary>
    public CultureInfo Culture { get; init; } = CultureInfo.InvariantCulture;

    public float DotsPerInch { get; init; } = 96;

    /// <summary>The display's refresh rate, in hertz.</summary>
    public int RefreshRate { get; init; } = 60;
}
