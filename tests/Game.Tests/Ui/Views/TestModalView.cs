/*
 * Builds the template of the test modals: a titled panel of 700 by 800 whose one button is kept in
 * _action for tests to reach.
 */
using Engine.Scene;
using Engine.Templating;
using Engine.Ui.Controls;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;

namespace Tilewind.Tests.Ui.Views;

internal sealed class TestModalView : ModalsViewPresenter
{
    [Authored]
    internal UiButton _action = null!;

    public static SceneObject Build(UiBuilder ui) => ui.Modal<TestModalView>(
        "Title", new(700, 800), (view, panel) => view._action = ui.Button(panel, "Action", "Go"));
}
