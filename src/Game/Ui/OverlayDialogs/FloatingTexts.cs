namespace Tilewind.Ui.OverlayDialogs;

/// <summary>Shows short texts that float up from a part of the screen and go by themselves.</summary>
public static class FloatingTexts
{
    /// <summary>Shows a text on a dark plate. A tap anywhere only closes it.</summary>
    /// <param name="dialogs">Shows the text.</param>
    /// <param name="target">Where the text starts. Null shows nothing.</param>
    /// <param name="textId">The id of the text.</param>
    /// <param name="args">The arguments of the text.</param>
    public static void ShowFloatingText(
        this IOverlayDialogManager dialogs, Transform? target, string textId, params object[] args) =>
        dialogs.ShowOverlayDialog(Describe(target, textId, args));

    /// <summary>As <see cref="ShowFloatingText"/>, but the controls below the text answer taps.</summary>
    public static void ShowFloatingTextOverControls(
        this IOverlayDialogManager dialogs, Transform? target, string textId, params object[] args)
    {
        OverlayDialogConfig text = Describe(target, textId, args);
        text.DisableClickToHide = true;
        dialogs.ShowOverlayDialog(text);
    }

    /// <summary>As <see cref="ShowFloatingText"/>, but without the plate.</summary>
    public static void ShowPlainFloatingText(
        this IOverlayDialogManager dialogs, Transform? target, string textId, params object[] args)
    {
        OverlayDialogConfig text = Describe(target, textId, args);
        text.ShowBackground = false;
        dialogs.ShowOverlayDialog(text);
    }

    private static OverlayDialogConfig Describe(Transform? target, string textId, object[] args) => new()
    {
        TargetTransform = target,
        DisplayType = DisplayType.FloatingText,
        TextToDisplay = textId,
        TextArgs = args,
        ShowBackground = true,
    };
}
