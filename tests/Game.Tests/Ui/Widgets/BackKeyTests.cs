/*
 * Checks that the Escape key goes to the button that became active last, using buttons that add
 * their name to a shared list when clicked.
 */
using Engine.Input;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui.Controls;
using Tilewind.Ui.Widgets;

namespace Tilewind.Tests.Ui.Widgets;

public class BackKeyTests
{
    [Fact]
    public void The_back_key_presses_whatever_appeared_last()
    {
        using TestStage stage = new();
        List<string> pressed = [];
        AddButton(stage, "map", pressed);
        UiButton modal = AddButton(stage, "modal", pressed);

        stage.Press(Key.Escape);
        // A disabled button that is still active keeps the key to itself, so this press adds
        // nothing, not even "map".
        modal.Interactable = false;
        stage.Press(Key.Escape);
        modal.SceneObject.SetActive(false);
        stage.Press(Key.Escape);
        Assert.Equal(["modal", "map"], pressed);

        // Being switched on again puts the modal ahead of the map once more.
        modal.SceneObject.SetActive(true);
        modal.Interactable = true;
        stage.Press(Key.Escape);
        Assert.Equal(["modal", "map", "modal"], pressed);
    }

    private static UiButton AddButton(TestStage stage, string name, List<string> pressed)
    {
        SceneObject owner = new(name, stage.Canvas.Transform);
        UiButton button = owner.Add<UiButton>();
        button.Clicked.Add(() => pressed.Add(name));
        owner.Add<InvokeButtonClickOnBackButtonPress>();
        return button;
    }
}
