using System.Globalization;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Engine.Loop;

namespace Engine.Devices;

/// <summary>The machine that the game runs on.</summary>
public static class Device
{
    private static readonly ProcessValue<Lazy<DeviceInfo>> s_info =
        ProcessValue<Lazy<DeviceInfo>>.MadeBy(static () => new Lazy<DeviceInfo>(Look));

    private static readonly ProcessValue<GraphicsInfo> s_graphics = new(new GraphicsInfo());
    private static readonly ProcessValue<int> s_targetFrameRate = new(60);
    private static readonly ProcessValue<DeviceOrientation> s_orientation = new(DeviceOrientation.Portrait);

    private static readonly ProcessValue<bool> s_runsUnseenFrames = new(false, endsWithScene: true);

    public static DeviceInfo Info
    {
        get => s_info.Value.Value;
        set => s_info.Value = new Lazy<DeviceInfo>(value);
    }

    /// <summary>Empty until the host has opened its window.</summary>
    public static GraphicsInfo Graphics
    {
        get => s_graphics.Value;
        set => s_graphics.Value = value;
    }

    /// <summary>How many frames a second the window tries to run.</summary>
    public static int TargetFrameRate
    {
        get => s_targetFrameRate.Value;
        set => s_targetFrameRate.Value = value;
    }

    /// <summary>How the device is held. A desktop always answers portrait; tests may set another value.</summary>
    public static DeviceOrientation Orientation
    {
        get => s_orientation.Value;
        set => s_orientation.Value = value;
    }

    /// <summary>
    /// Lets the window run further frames between those that it shows, for work that advances one step a frame.
    /// </summary>
    public static bool RunsUnseenFrames
    {
        get => s_runsUnseenFrames.Value;
        set => s_runsUnseenFrames.Value = value;
    }

    private static DeviceInfo Look() => new()
    {
        Id = MakeId(),
        Name = Environment.MachineName,
        Model = "Desktop " + RuntimeInformation.OSArchitecture,
        OperatingSystem = RuntimeInformation.OSDescription,
        ProcessorType = RuntimeInformation.ProcessArchitecture.ToString(),
        ProcessorCount = Environment.ProcessorCount,
        MemoryMegabytes = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
        Culture = CultureInfo.InstalledUICulture,
    };

    private static string MakeId()
    {
        const string machineId = "/etc/machine-id";
        string machine = File.Exists(machineId) ? File.ReadAllText(machineId).Trim() : Environment.MachineName;
        byte[] hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{machine}/{Environment.UserName}"));
        return Convert.ToHexStringLower(hash.AsSpan(0, 16));
    }
}
