/*
 * Supplies processor, memory and disk readings from .NET calls; members it does not implement keep
 * the null or empty defaults of the interface. Disk sizes go through Measure, which converts bytes
 * to whole megabytes and turns file errors into null. CPU usage is a difference between two
 * readings, so the object keeps the last one and must live on between calls.
 */
using System.Runtime.InteropServices;
using Engine.Storage;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>The readings that .NET offers on every desktop.</summary>
internal sealed class DesktopHardwareInformation : IHardwareInformation
{
    private const long BytesPerMegabyte = 1 << 20;

    /// <summary>
    /// Skipping reparse points keeps the walk from following links out of the folder or in circles.
    /// This value replaces the default, so hidden and system files are counted.
    /// </summary>
    private static readonly EnumerationOptions s_allFiles =
        new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };

    private readonly string _programFolder = GameFolders.Packaged;
    /// <summary>
    /// The first usage reading covers the time since this object was created.
    /// </summary>
    private TimeSpan _lastCpuTime = Environment.CpuUsage.TotalTime;
    private long _lastTimestamp = TimeProvider.System.GetTimestamp();

    public int? NumberOfCores => Environment.ProcessorCount;

    public bool? Is64Bit => Environment.Is64BitProcess;

    public IReadOnlyList<string> SupportedAbis => [RuntimeInformation.OSArchitecture.ToString()];

    public long? OverallStorageUsed => Measure(() =>
    {
        // Counts what is used on the whole drive, not by the game alone.
        var drive = new DriveInfo(_programFolder);
        return drive.TotalSize - drive.TotalFreeSpace;
    });

    public long? ApplicationSizeOnDisk => Measure(() => new DirectoryInfo(_programFolder)
        .EnumerateFiles("*", s_allFiles)
        .Sum(static file => file.Length));

    /// <summary>Covers the time since it was last read.</summary>
    public int? AllThreadsCpuUsage
    {
        get
        {
            TimeSpan cpuTime = Environment.CpuUsage.TotalTime;
            TimeSpan available = TimeProvider.System.GetElapsedTime(_lastTimestamp) * Environment.ProcessorCount;
            // With 4 cores and 2 seconds elapsed, 8 seconds of CPU time were available; 2 seconds
            // used give a share of 0.25, returned as 25.
            double share = available > TimeSpan.Zero ? (cpuTime - _lastCpuTime) / available : 0;
            (_lastCpuTime, _lastTimestamp) = (cpuTime, TimeProvider.System.GetTimestamp());
            return (int)Math.Clamp(share * 100, 0, 100);
        }
    }

    public int? TotalPss => (int)(Environment.WorkingSet / BytesPerMegabyte);

    public long? AvailableMemory
    {
        get
        {
            // The load is known only after the first collection.
            GCMemoryInfo memory = GC.GetGCMemoryInfo();
            long freeBytes = memory.TotalAvailableMemoryBytes - memory.MemoryLoadBytes;
            return memory.MemoryLoadBytes > 0 ? freeBytes / BytesPerMegabyte : null;
        }
    }

    /// <summary>Returns megabytes, or null for a place that is no ordinary drive, such as a network share.</summary>
    private static long? Measure(Func<long> countBytes)
    {
        try
        {
            return countBytes() / BytesPerMegabyte;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }
}
