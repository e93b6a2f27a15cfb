/*
 * Checks the frame rate statistics on simulated time, and the target frame rate chosen for a
 * display. Frames of 0.05 seconds make a steady 20 frames per second, so moving the hitch
 * threshold below or above 20 decides whether a second counts as a hitch.
 */
using Engine.Devices;
using Engine.Scene;
using Engine.Testing;
using Tilewind.App.Performance;

namespace Tilewind.Tests.App;

public class FPSTrackerTests
{
    [Fact]
    public void Slow_seconds_are_hitches()
    {
        using TestStage stage = new() { FrameSeconds = 0.05 };
        FPSTracker tracker = new SceneObject("Tracker").Add<FPSTracker>();
        FPSTracker.Setup(fpsTrackingEnabled: true, hitchThreshold: 15);
        stage.Run(5);
        // Five seconds have passed, but nothing is measured before StartRecording.
        Assert.Equal(0, FPSTracker.GetStatistics()!.MaxFps);

        tracker.StartRecording();
        stage.Run(3.3);
        // 20 frames per second lie above the threshold of 15 but below 25, so only the last
        // stretch of 1.1 seconds yields a hitch.
        FPSTracker.Setup(fpsTrackingEnabled: true, hitchThreshold: 25);
        stage.Run(1.1);
        FpsStats stats = FPSTracker.GetStatistics()!;
        Assert.InRange(stats.AverageFps, 19, 20);
        Assert.Equal(1, stats.HitchOccurrences);

        FPSTracker.Restart();
        stats = FPSTracker.GetStatistics()!;
        // Restart clears the minimum and the hitches, while the average stays available.
        Assert.Equal((0, 0), (stats.MinFps, stats.HitchOccurrences));
        Assert.InRange(stats.AverageFps, 19, 20);
    }

    [Theory]
    [InlineData(120, 60)]
    [InlineData(50, 50)]
    [InlineData(24, 30)]
    public void The_game_shows_no_more_frames_than_the_display(int refreshRate, int target)
    {
        using TestStage stage = new();
        Device.Info = new DeviceInfo { RefreshRate = refreshRate };
        FrameRateAdjuster.AdjustFrameRateInMatch3();
        // 120 is lowered to 60, 50 is kept and 24 is raised to 30.
        Assert.Equal(target, Device.TargetFrameRate);
    }
}
