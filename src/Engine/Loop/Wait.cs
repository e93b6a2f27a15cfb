namespace Engine.Loop;

/// <summary>An instruction that a routine yields in order to wait. It is stateless, so routines can share one instance.</summary>
public class Wait
{
    /// <summary>Resumes in the same frame, after drawing.</summary>
    public static readonly Wait EndOfFrame = new();

    /// <summary>Resumes after the next fixed step.</summary>
    public static readonly Wait FixedStep = new();

    private protected Wait()
    {
    }

    public static WaitSeconds Seconds(float seconds) => new(seconds);

    public static RealTimeWait RealSeconds(float seconds) => new(seconds);

    public static ConditionWait Until(Func<bool> condition) => new(condition);

    public static ConditionWait While(Func<bool> condition) => new(() => !condition());
}
