namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Measures the device. A member is null where the device cannot tell, and any member may throw.</summary>
/// <remarks>It is called on a worker, by one thread at a time.</remarks>
public interface IHardwareInformation
{
    int? NumberOfCores => null;

    int? MinimumFrequency => null;

    int? MaximumFrequency => null;

    bool? Is64Bit => null;

    /// <summary>May also be <see cref="PerformanceMetricsManager.InformationNotAvailable"/>.</summary>
    int? MinScalingFrequency => null;

    /// <summary>May also be <see cref="PerformanceMetricsManager.InformationNotAvailable"/>.</summary>
    int? MaxScalingFrequency => null;

    string? GlEsVersion => null;

    bool? IsGpuSupported => null;

    IReadOnlyList<string> SupportedAbis => [];

    /// <summary>In megabytes.</summary>
    long? OverallStorageUsed => null;

    /// <summary>In megabytes.</summary>
    long? ApplicationSizeOnDisk => null;

    float? BogoMips => null;

    int? ClockSpeed => null;

    /// <summary>In percent of one core.</summary>
    double? MainThreadCpuUsage => null;

    /// <summary>In percent of all cores.</summary>
    int? AllThreadsCpuUsage => null;

    /// <summary>In percent, for each core.</summary>
    IReadOnlyList<int> CoresUsage => [];

    /// <summary>The physical memory of the process, in megabytes.</summary>
    int? TotalPss => null;

    /// <summary>In megabytes.</summary>
    long? AvailableMemory => null;

    /// <summary>"Unknown", "Charging", "Discharging", "NotCharging" or "Full".</summary>
    string? BatteryStatus => null;

    /// <summary>The battery charge from 0 to 1, or null if it is unknown.</summary>
    float? BatteryLevel => null;

    int? BatteryTemperature => null;
}
