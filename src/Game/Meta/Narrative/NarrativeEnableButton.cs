/*
 * Switches the narrative flag of the local player profile with one button, and writes the caption
 * from the stored flag at creation and after each click.
 */
using Tilewind.Core.Components;
using Tilewind.Player;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Narrative;

/// <summary>Lets a tester switch story dialogs on this machine. It is hidden by default.</summary>
public sealed class NarrativeEnableButton : QzvComponent
{
    [Authored]
    internal UiText _buttonText = null!;

    [Authored]
    internal UiButton _button = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        ShowState();
        _button.ReplaceOnClick(Toggle);
        SceneObject.SetActive(false);
    }

    private void Toggle()
    {
        PlayerProfileLocal.SetNarrativeEnabled(!PlayerProfileLocal.IsNarrativeEnabled());
        ShowState();
    }

    /// <summary>
    /// The caption names what the next click does, so an enabled narrative shows "Disable
    /// Narrative".
    /// </summary>
    private void ShowState() =>
        _buttonText.Text = PlayerProfileLocal.IsNarrativeEnabled() ? "Disable Narrative" : "Enable Narrative";
}
