/*
 * Drives TimeManager by the clock of a TestStage: the time must go on by what has elapsed since
 * the server's time, and days since the install must follow the date.
 */
using Engine.Testing;
using Tilewind.Core;
using Tilewind.Core.Bus;
using Tilewind.Core.Time;

namespace Tilewind.Tests.Core.Time;

public class TimeManagerTests
{
    [Fact]
    public void Goes_on_from_the_servers_time_whatever_the_device_says()
    {
        using TestStage stage = new();
        TimeManager time = new();
        GameMessenger messenger = new();
        messenger.Subscribe<TimeManagerMessage>(time);
        // The device's calendar jumps a year ahead, yet a second later the manager is at 12:00:01
        // on the old date.
        stage.Clock.SetCalendar(stage.Clock.GetUtcNow().AddYears(1));
        stage.Run(1);

        Assert.Equal(new DateTime(2024, 5, 1, 12, 0, 1), time.GetCurrentDateTime(), TimeSpan.FromMilliseconds(1));
        Assert.False(time.HasLastServerTimeStamp);

        messenger.TriggerMessage(new TimeManagerMessage(new UpdateServerTime(100)));
        stage.Run(2.5);

        Assert.Equal("102.50", time.CurrentTimeStampString);
        Assert.True(time.HasLastServerTimeStamp);
    }

    [Fact]
    public void Days_are_counted_by_date()
    {
        using TestStage stage = new();
        // The two times are 120 seconds apart but lie on either side of midnight, which makes one
        // day.
        TimeManager time = new() { InstallDate = Util.SECONDS_IN_A_DAY - 60 };
        time.SetLastServerTimeStamp(Util.SECONDS_IN_A_DAY + 60);

        Assert.Equal(1, time.DaysSinceInstall);
    }
}
