/*
 * Forwards a picture name and a localized text to two widgets, either of which may be missing.
 */
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Ui.Widgets;

/// <summary>Shows something that waits for the player in a later level.</summary>
public sealed class CarrotItem : QzvComponent
{
    [Authored]
    internal LocalizedTextPro? _descriptionText;

    [Authored]
    internal AsyncLoadableImage? _carrotImage;

    public void SetCarrotsImage(string pictureName) => _carrotImage.OrNull()?.Show(pictureName);

    public void SetDescriptionText(string textId, params object[] args) => _descriptionText.OrNull()?.SetTextId(textId, args);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Both widgets are emptied here, so a caller has to set picture and text again after the
        // item was disabled.
        _carrotImage.OrNull()?.Hide();
        _descriptionText.OrNull()?.ClearText();
    }
}
