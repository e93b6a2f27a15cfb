using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Promotions.Questions;

/// <summary>Tells the player why a form was not accepted.</summary>
internal static class FloatingRefusal
{
    public static void ShowRefusal(this IOverlayDialogManager dialogs, Transform anchor, string textId) =>
        dialogs.ShowOverlayDialog(new OverlayDialogConfig
        {
            TargetTransform = anchor,
            DisplayType = DisplayType.FloatingText,
            TextToDisplay = textId,

            // The white text can't be read on paper without its plate.
            ShowBackground = true,
        });
}
