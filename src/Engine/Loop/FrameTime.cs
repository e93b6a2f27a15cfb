namespace Engine.Loop;

/// <summary>Time as the running frame sees it, in seconds.</summary>
public static class FrameTime
{
    private static readonly ProcessValue<float> s_scale = new(1f);

    public static int Frame => GameLoop.Current.Frame;

    /// <summary>How fast game time runs; 0 holds it.</summary>
    public static float Scale
    {
        get => s_scale.Value;
        set => s_scale.Value = value;
    }

    public static float Delta => GameLoop.Current.Delta;

    /// <summary>The length of the frame whatever the scale.</summary>
    public static float UnscaledDelta => GameLoop.Current.UnscaledDelta;

    public static double Now => GameLoop.Current.Now;

    public static double UnscaledNow => GameLoop.Current.UnscaledNow;
}
