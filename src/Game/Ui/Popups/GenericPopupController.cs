/*
 * Runs the frame of a popup: its title, header icon, content and a window button that reports a
 * code. The content and the buttons are made elsewhere and handed in through setContentHolder and
 * SetButtonsController. On start the window springs open from nothing to its authored size.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Popups;

/// <summary>The window of a simple popup.</summary>
public sealed class GenericPopupController : QzvComponent
{
    private const float OpenSeconds = 0.5f;

    [Authored]
    internal LocalizedText titleText = null!;

    [Authored]
    internal Transform headerIconT = null!;

    /// <summary>The whole window.</summary>
    [Authored]
    internal Transform window = null!;

    /// <summary>Holds the content.</summary>
    [Authored]
    internal Transform innerWindow = null!;

    private IPopupButtonController? _buttonsController;
    private GenericPopupContentController? _contentHolder;
    private PopupFactory.OnButtonPressed? _onButtonPressed;
    private int _code;

    public GenericPopupContentController? content => _contentHolder;

    public void setTitle(string textId, params object[] args) => titleText.SetTextId(textId, args);

    public void setHeaderFont(Font font) => titleText.Font = font;

    /// <summary>
    /// Does nothing until SetButtonsController has been called, so the font has to come after it.
    /// </summary>
    public void setButtonsFont(Font font) => _buttonsController?.setFont(font);

    /// <summary>A name that nothing answers to leaves the header as it is.</summary>
    public void setHeaderIcon(string? templateName)
    {
        if (string.IsNullOrEmpty(templateName) || Templates.Get(templateName) is not { } template)
            return;

        headerIconT.SceneObject.SetActive(true);
        Templates.Copy(template, headerIconT);
    }

    public void setContentHolder(GenericPopupContentController contentHolder)
    {
        // The content keeps its local place, so it lands relative to innerWindow wherever the
        // window stands.
        contentHolder.Transform.SetParent(innerWindow, keepWorldPlace: false);
        _contentHolder = contentHolder;
    }

    public void SetButtonsController(IPopupButtonController controller) => _buttonsController = controller;

    public void setupWindowButton(PopupFactory.OnButtonPressed? callback, int buttonCode)
    {
        _onButtonPressed = callback;
        _code = buttonCode;
    }

    /// <summary>
    /// Changes only the code; a callback set earlier stays and receives the new one.
    /// </summary>
    public void setupWindowButton(int buttonCode) => _code = buttonCode;

    public void WindowButtonPressed() => _onButtonPressed?.Invoke(_code);

    protected override void OnStarted()
    {
        // Read before the scale is zeroed, because the opening has to end at it: a window authored
        // at 0.8 grows from 0 to 0.8, overshooting briefly through OutBack.
        Vector3 scale = window.LocalScale;
        window.LocalScale = Vector3.Zero;
        window.ScaleTo(scale, OpenSeconds).WithEase(Ease.OutBack).OwnedBy(this);
    }
}
