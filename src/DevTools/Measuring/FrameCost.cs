using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using Microsoft.Win32.SafeHandles;

namespace Tilewind.DevTools.Measuring;

/// <summary>What the main thread had used at one moment, or what it has used between two.</summary>
/// <remarks>On a busy machine the counts still tell what a frame did, and <c>Working</c> how long it had a core.</remarks>
internal readonly record struct FrameCost(
    TimeSpan Elapsed, TimeSpan Working, TimeSpan Compiling, int Methods, TimeSpan Collecting, int Young, int Full, long Bytes)
{
    private const string Schedule = "/proc/thread-self/schedstat";

    /// <summary>The main thread's own statistics; null where the system has none.</summary>
    private static readonly SafeFileHandle? s_schedule = File.Exists(Schedule) ? File.OpenHandle(Schedule) : null;

    /// <summary>Call it on the main thread only.</summary>
    public static FrameCost Now => new(
        Stopwatch.GetElapsedTime(0),
        ReadWorkingTime(),
        JitInfo.GetCompilationTime(currentThread: true),
        (int)JitInfo.GetCompiledMethodCount(currentThread: true),
        GC.GetTotalPauseDuration(),
        GC.CollectionCount(0),
        GC.CollectionCount(2),
        GC.GetAllocatedBytesForCurrentThread());

    public FrameCost Since(FrameCost start) => new(
        Elapsed - start.Elapsed,
        Working - start.Working,
        Compiling - start.Compiling,
        Methods - start.Methods,
        Collecting - start.Collecting,
        Young - start.Young,
        Full - start.Full,
        Bytes - start.Bytes);

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"{Elapsed.TotalMilliseconds:0} ms ({Working.TotalMilliseconds:0} on a core, {Compiling.TotalMilliseconds:0} compiling "
        + $"{Methods} methods, {Collecting.TotalMilliseconds:0} in {Young} collections, {Full} of them full, "
        + $"{Bytes >> 10} KB allocated)");

    private static TimeSpan ReadWorkingTime()
    {
        if (s_schedule is null)
            return default;

        Span<byte> text = stackalloc byte[64];
        ReadOnlySpan<byte> read = text[..RandomAccess.Read(s_schedule, text, 0)];
        long nanoseconds = long.Parse(read[..read.IndexOf((byte)' ')], CultureInfo.InvariantCulture);
        return TimeSpan.FromMicroseconds(nanoseconds / 1000);
    }
}
