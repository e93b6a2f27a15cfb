/*
 * Collects device facts (ReadDevice) and current load (ReadUsage) into ordered dictionaries of
 * analytics values. Both take the lock, obtain the shared hardware object through GetHardware, and
 * run their readings inside Try, which logs an exception and goes on. Put leaves out null values,
 * so a missing key means that the device could not tell or that the reading failed. The storage
 * sizes differ: they fall back to 0 on a failure.
 */
using Tilewind.App.Logging;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>
/// Turns the readings of the device into analytics values. A failing reading is logged and costs no other group.
/// </summary>
/// <param name="createHardware">Called on the worker, until it succeeds.</param>
internal sealed class HardwareReader(Func<IHardwareInformation> createHardware)
{
    private const string DetailsFailure = "Exception while trying to get Device Hardware details:";
    private const long BytesPerMegabyte = 1 << 20;

    /// <summary>
    /// IHardwareInformation expects one thread at a time, and a reading such as CPU usage may
    /// depend on the one before, so both public methods hold this throughout.
    /// </summary>
    private readonly Lock _lock = new();
    /// <summary>
    /// Stays null until createHardware succeeds; each read tries again until then.
    /// </summary>
    private IHardwareInformation? _deviceHardwareInfo;

    public OrderedDictionary<string, object> ReadDevice(int memoryMegabytes)
    {
        OrderedDictionary<string, object> values = [];
        lock (_lock)
        {
            IHardwareInformation? hardware = GetHardware();
            if (hardware is not null)
                ReadProcessor(hardware, values);

            values[EventParameters.DeviceRam] = memoryMegabytes;
            // There are three outcomes: without hardware the value is 0, a null reading leaves the
            // key out, and a reading that throws is logged and stored as 0.
            ReadSize(
                EventParameters.StorageUsed, "StorageUsageMetrics", () => hardware is null ? 0 : hardware.OverallStorageUsed);
            ReadSize(
                EventParameters.ApplicationSizeOnDisk,
                "ApplicationSizeOnDiskMetric",
                () => hardware is null ? 0 : hardware.ApplicationSizeOnDisk);
        }

        return values;

        void ReadSize(string key, string metric, Func<long?> read)
        {
            if (!Try($"Failed to update {metric}:", () => Put(values, key, read())))
                values[key] = 0L;
        }
    }

    public OrderedDictionary<string, object> ReadUsage()
    {
        OrderedDictionary<string, object> values = [];
        lock (_lock)
        {
            IHardwareInformation? hardware = GetHardware();
            // The group shares one Try: if the clock speed throws, the bogo mips are kept and the
            // three usages after it are skipped.
            Try("Failed to update CpuUsageMetrics:", () =>
            {
                Put(values, EventParameters.CpuBogoMips, hardware?.BogoMips);
                Put(values, EventParameters.CpuClockSpeed, hardware?.ClockSpeed);
                Put(values, EventParameters.CpuMainThreadUsage, hardware?.MainThreadCpuUsage);
                Put(values, EventParameters.CpuAllThreadsUsage, hardware?.AllThreadsCpuUsage);
                Put(values, EventParameters.CpuAllCoresUsages, Join(hardware?.CoresUsage));
            });
            Try("Failed to update MemoryUsageMetrics:", () =>
            {
                // Zero and negative readings count as unknown and are left out.
                Put(values, EventParameters.RealRamUsage, hardware?.TotalPss is > 0 and var used ? used : null);
                Put(values, EventParameters.FreeRam, hardware?.AvailableMemory is > 0 and var free ? free : null);
            });
            // Reads the managed heap without forcing a collection, and rounds down to whole
            // megabytes.
            values[EventParameters.EngineRamUsage] = GC.GetTotalMemory(forceFullCollection: false) / BytesPerMegabyte;
            Try("Failed to update BatteryUsageMetrics:", () =>
            {
                Put(values, EventParameters.BatteryStatus, hardware?.BatteryStatus);
                // A level of 0.5 becomes 50, and a null level stays null and is left out.
                Put(values, EventParameters.BatteryLevel, hardware?.BatteryLevel * 100);
                Put(values, EventParameters.BatteryTemperature, hardware?.BatteryTemperature);
            });
        }

        return values;
    }

    private static void ReadProcessor(IHardwareInformation hardware, OrderedDictionary<string, object> values)
    {
        // Each processor reading has its own Try, so one that throws costs its own key alone.
        Read(EventParameters.CpuCoresCount, "NumberOfCores", () => hardware.NumberOfCores);
        Read(EventParameters.CpuMinFrequency, "CpuMinFrequency", () => hardware.MinimumFrequency);
        Read(EventParameters.CpuMaxFrequency, "CpuMaxFrequency", () => hardware.MaximumFrequency);
        Read(EventParameters.CpuIs64Bit, "CpuIs64Bit", () => hardware.Is64Bit);
        Read(EventParameters.CpuMinScalingFrequency, "CpuMinScalingFrequency", () => IfAvailable(hardware.MinScalingFrequency));
        Read(EventParameters.CpuMaxScalingFrequency, "CpuMaxScalingFrequency", () => IfAvailable(hardware.MaxScalingFrequency));
        Read(EventParameters.GlEsVersion, "GlEsVersion", () => hardware.GlEsVersion);
        Read(EventParameters.GpuSupported, "GpuSupported", () => hardware.IsGpuSupported);
        Read(EventParameters.CpuSupportedAbis, "CpuSupportedAbis", () => Join(hardware.SupportedAbis));

        void Read(string key, string name, Func<object?> read) => Try(DetailsFailure + name, () => Put(values, key, read()));
    }

    /// <summary>
    /// Turns the marker for unavailable information into null, so that Put drops it and it is not
    /// reported as a frequency.
    /// </summary>
    private static int? IfAvailable(int? frequency) =>
        frequency == PerformanceMetricsManager.InformationNotAvailable ? null : frequency;

    /// <summary>
    /// An empty list gives null, not an empty text, so its key is left out.
    /// </summary>
    private static string? Join<T>(IReadOnlyList<T>? items) => items is { Count: > 0 } ? string.Join(", ", items) : null;

    /// <summary>
    /// A nullable number without a value arrives here as null, because boxing it yields a null
    /// reference.
    /// </summary>
    private static void Put(OrderedDictionary<string, object> values, string key, object? value)
    {
        if (value is not null)
            values[key] = value;
    }

    /// <summary>
    /// Returns false after logging, which lets ReadSize put in its fallback. Values stored before
    /// the exception remain.
    /// </summary>
    private static bool Try(string failureText, Action read)
    {
        try
        {
            read();
            return true;
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"{failureText} {failure}");
            return false;
        }
    }

    /// <summary>
    /// Call it while holding the lock. If the creation throws, the field stays null and the caller
    /// must cope with a null result.
    /// </summary>
    private IHardwareInformation? GetHardware()
    {
        if (_deviceHardwareInfo is null)
            Try(DetailsFailure, () => _deviceHardwareInfo = createHardware());

        return _deviceHardwareInfo;
    }
}
