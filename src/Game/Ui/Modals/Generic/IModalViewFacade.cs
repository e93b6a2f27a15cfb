using Engine.Content;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>
/// The view operations that an info model can use. Texts are shown as given, so they must already be localised.
/// </summary>
public interface IModalViewFacade
{
    /// <summary>The copy of the configuration's content template, or null.</summary>
    SceneObject? ContentInstance { get; }

    void SetTitle(string text);

    /// <summary>An empty text hides the subtitle.</summary>
    void SetSubtitle(string? text);

    void SetDescription(string text);

    void SetButtonText(string text);

    /// <summary>Shows or hides the primary button.</summary>
    void SetButtonEnable(bool isEnabled);

    void SetContentSprite(Sprite? sprite);

    /// <summary>Sets the atlas from which the description takes its inline sprites.</summary>
    void SetContentTextSpriteAsset(Atlas? spriteAsset);

    /// <summary>Shows or hides the loading indicator over the content.</summary>
    void ShowLoadingScreen(bool isShown);
}
