namespace Tilewind.Ui.Scaling;

/// <summary>Tells which part of the screen no notch, rounded corner or gesture bar covers.</summary>
public static class SafeAreaProvider
{
    private static readonly ProcessValue<Rect?> s_iphoneRect = new(null);

    /// <summary>When set, replaces the safe area of the device.</summary>
    public static Rect? IphoneRect
    {
        get => s_iphoneRect.Value;
        set => s_iphoneRect.Value = value;
    }

    /// <summary>Returns the safe area in pixels, measured from the lower left corner of the screen.</summary>
    public static Rect GetSafeAreaRect() => IphoneRect ?? GameScreen.SafeArea;
}
