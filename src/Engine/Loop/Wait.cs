namespace Engine.Loop;

/// <summary>What a routine yields to wait. It holds no state of one wait, so any number of routines may share it.</summary>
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
