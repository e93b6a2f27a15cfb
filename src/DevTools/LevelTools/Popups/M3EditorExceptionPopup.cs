/*
 * Shows a text until either button is clicked, which works once InitializeByContext has linked
 * both buttons to Hide.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.LevelTools.Popups;

public sealed class M3EditorExceptionPopup : QzvComponent, IContextInitializable
{
    [Authored]
    internal UiButton _closeBgButton = null!;

    [Authored]
    internal UiButton _closeButton = null!;

    [Authored]
    internal UiText _exceptionText = null!;

    public void InitializeByContext(IContext context)
    {
        _closeBgButton.ReplaceOnClick(Hide);
        _closeButton.ReplaceOnClick(Hide);
    }

    public void Show(string text)
    {
        _exceptionText.Text = text;
        SceneObject.SetActive(true);
    }

    /// <summary>
    /// Undoes both steps of Show, so the hidden popup keeps no old text.
    /// </summary>
    public void Hide()
    {
        SceneObject.SetActive(false);
        _exceptionText.Text = "";
    }
}
