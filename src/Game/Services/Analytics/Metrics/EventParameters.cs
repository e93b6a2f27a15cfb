/*
 * Defines texts that technical metrics share: first the reasons why a configuration file failed,
 * then the keys under which HardwareReader stores its values. ReadDevice fills the keys from the
 * core count to the application size, and ReadUsage those from the bogo mips to the battery
 * temperature.
 */
namespace Tilewind.Services.Analytics.Metrics;

/// <summary>The words of the technical metrics: why a configuration file failed, and the keys of hardware readings.</summary>
public static class EventParameters
{
    /// <summary>
    /// These four are values that state a reason; the constants after them are keys.
    /// </summary>
    public const string NotInManifest = "not_in_manifest";
    public const string NotExist = "not_exist";
    public const string CorruptedFile = "corrupted_file";
    public const string CorruptedData = "corrupted_data";

    public const string CpuCoresCount = "cpu_cores_count";
    public const string CpuMinFrequency = "cpu_min_frequency";
    public const string CpuMaxFrequency = "cpu_max_frequency";
    public const string CpuIs64Bit = "cpu_64bit";
    public const string CpuMinScalingFrequency = "cpu_min_scaling_frequency";
    public const string CpuMaxScalingFrequency = "cpu_max_scaling_frequency";
    public const string GlEsVersion = "gles_version";
    public const string GpuSupported = "gpu_supported";
    public const string CpuSupportedAbis = "cpu_supported_abis";
    public const string DeviceRam = "device_ram";
    /// <summary>
    /// This key and the next hold megabytes, or 0 when the reading threw or no hardware object
    /// could be made.
    /// </summary>
    public const string StorageUsed = "storage_used";
    public const string ApplicationSizeOnDisk = "application_size_on_disk";

    public const string CpuBogoMips = "cpu_bogo_mips";
    public const string CpuClockSpeed = "cpu_clock_speed";
    public const string CpuMainThreadUsage = "cpu_main_thread_usage";
    public const string CpuAllThreadsUsage = "cpu_all_threads_usage";
    public const string CpuAllCoresUsages = "cpu_all_cores_usages";
    public const string RealRamUsage = "real_ram_usage";
    public const string FreeRam = "free_ram";
    /// <summary>
    /// Taken from the managed heap, so it is present even without a hardware object.
    /// </summary>
    public const string EngineRamUsage = "engine_ram_usage";
    public const string BatteryStatus = "battery_status";
    /// <summary>
    /// In percent: HardwareReader multiplies the device's 0 to 1 by 100.
    /// </summary>
    public const string BatteryLevel = "battery_level";
    public const string BatteryTemperature = "battery_temperature";
    public const string AverageFps = "average_fps";
    public const string MinFps = "min_fps";
    public const string MaxFps = "max_fps";
    public const string FpsHitchCount = "fps_hitch_count";
}
