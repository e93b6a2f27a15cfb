namespace Tilewind.Core.Time;

/// <summary>Sets the clock to a time in seconds since 1970.</summary>
public sealed class UpdateServerTime(double newTime) : TimeCommand
{
    private readonly double _newTime = newTime;

    public override void Execute(TimeManager instance) => instance.SetLastServerTimeStamp(_newTime);
}
