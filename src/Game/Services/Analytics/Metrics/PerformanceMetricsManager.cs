using Engine.Devices;
using Engine.Storage;
using Tilewind.App.Performance;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Describes the device and how it performs. It is called on the main thread and measures on a worker.</summary>
public static class PerformanceMetricsManager
{
    /// <summary>What a device reports for a frequency that it does not know.</summary>
    public const int InformationNotAvailable = -1;

    /// <summary>The default frame rate below which a second counts as a hitch.</summary>
    public const int FpsHitchThreshold = 15;

    /// <summary>The least number of seconds between two measurements of the usage.</summary>
    public const double HardwareMetricsUpdateInterval = 3;

    private static readonly ProcessValue<State> s_state =
        ProcessValue<State>.MadeBy(static () => new State(new HardwareReader(static () => new DesktopHardwareInformation())));

    /// <summary>Returns the fixed properties of the device, which are read once per process.</summary>
    public static async Task<IReadOnlyDictionary<string, object>> GetDeviceHardwareInformation()
    {
        State state = s_state.Value;
        int memoryMegabytes = Device.Info.MemoryMegabytes;
        return await (state.DeviceHardwareInformation ??= Background.Run(() => state.Reader.ReadDevice(memoryMegabytes)));
    }

    /// <summary>Returns the use of processor, memory and battery, and the frame rate. Callers resume in their order.</summary>
    public static Task<IReadOnlyDictionary<string, object>> GetHardwareUsageInformation()
    {
        State state = s_state.Value;
        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        bool isUpdating = state.Waiting.Count > 0;
        if (!isUpdating && Math.Abs((now - state.LastHardwareUsageUpdateTime).TotalSeconds) < HardwareMetricsUpdateInterval)
            return Task.FromResult<IReadOnlyDictionary<string, object>>(state.HardwareUsageInformation);

        var caller = new TaskCompletionSource<IReadOnlyDictionary<string, object>>();
        state.Waiting.Enqueue(caller);
        if (!isUpdating)
        {
            state.LastHardwareUsageUpdateTime = now;
            UpdateUsageAsync(state).Forget();
        }

        return caller.Task;
    }

    /// <summary>Gives the frame-rate tracker the settings that <see cref="LoadingProcessTracker"/> has stored.</summary>
    public static void SetupFpsTracker()
    {
        int threshold = Preferences.GetInt(LoadingProcessTracker.FpsHitchThresholdKey, FpsHitchThreshold);
        bool isEnabled = Preferences.GetInt(LoadingProcessTracker.FpsTrackerEnabledKey, 1) == 1;
        FPSTracker.Setup(isEnabled, threshold < 1 ? FpsHitchThreshold : threshold);
    }

    /// <summary>Starts over with another source of readings.</summary>
    internal static void Use(Func<IHardwareInformation> createHardware) =>
        s_state.Value = new State(new HardwareReader(createHardware));

    private static async Task UpdateUsageAsync(State state)
    {
        try
        {
            foreach ((string key, object value) in await Background.Run(state.Reader.ReadUsage))
                state.HardwareUsageInformation[key] = value;

            ReadFrameRate(state.HardwareUsageInformation);
        }
        finally
        {
            while (state.Waiting.TryDequeue(out TaskCompletionSource<IReadOnlyDictionary<string, object>>? caller))
                caller.SetResult(state.HardwareUsageInformation);
        }
    }

    /// <summary>The values cover the time since they were last read.</summary>
    private static void ReadFrameRate(OrderedDictionary<string, object> usage)
    {
        if (FPSTracker.GetStatistics() is not { AverageFps: > 0 } statistics)
            return;

        usage[EventParameters.AverageFps] = statistics.AverageFps;
        usage[EventParameters.MinFps] = statistics.MinFps;
        usage[EventParameters.MaxFps] = statistics.MaxFps;
        usage[EventParameters.FpsHitchCount] = statistics.HitchOccurrences;
        FPSTracker.Restart();
    }

    private sealed class State(HardwareReader reader)
    {
        public HardwareReader Reader { get; } = reader;

        public Task<OrderedDictionary<string, object>>? DeviceHardwareInformation { get; set; }

        /// <summary>A value stays until it is overwritten.</summary>
        public OrderedDictionary<string, object> HardwareUsageInformation { get; } = [];

        public DateTimeOffset LastHardwareUsageUpdateTime { get; set; } = DateTimeOffset.MinValue;

        /// <summary>The callers that wait for the running measurement.</summary>
        public Queue<TaskCompletionSource<IReadOnlyDictionary<string, object>>> Waiting { get; } = new();
    }
}
