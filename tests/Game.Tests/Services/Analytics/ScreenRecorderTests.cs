/*
 * Checks which runs of the game qualify for screen recording, a decision made from the number of
 * starts, the highest level passed, the device's memory and the share of users. Device and
 * preferences are prepared before the recorder is built.
 */
using Engine.Devices;
using Engine.Storage;
using Engine.Testing;
using Tilewind.App.Platform;
using Tilewind.Services.Analytics.Recording;

namespace Tilewind.Tests.Services.Analytics;

public class ScreenRecorderTests
{
    /// <summary>
    /// The first row sits exactly on the limits, and each further row moves one value past them. A
    /// share of 0 admits nobody, while -1 lets the device through.
    /// </summary>
    [Theory]
    [InlineData(3, 3, 3072, -1, true)]
    [InlineData(4, 3, 3072, -1, false)]
    [InlineData(3, 4, 3072, -1, false)]
    [InlineData(3, 3, 3071, -1, false)]
    [InlineData(3, 3, 3072, 0, false)]
    public void Only_early_runs_on_large_devices_qualify(
        int starts, int passedLevel, int megabytes, float percent, bool qualifies)
    {
        using var stage = new TestStage();
        Device.Info = new DeviceInfo { MemoryMegabytes = megabytes };
        Preferences.Set(MultiDevice.DeviceIdKey, "device");
        Preferences.Set(ScreenRecorder.HighestPassedLevelKey, passedLevel);
        ScreenRecorder.UsersPercent = percent;
        // With recording switched off, even the row that meets the limits must not qualify.
        Assert.False(new ScreenRecorder(starts).QualifiesForRecording);

        ScreenRecorder.RecordingEnabled = true;
        Assert.Equal(qualifies, new ScreenRecorder(starts).QualifiesForRecording);
    }
}
