using Tilewind.App.Contexts;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Debugging.Screen;

/// <summary>The view of the debug screen; <see cref="DebugScreenController"/> fills it.</summary>
internal sealed class DebugViewPresenter : ScreensViewPresenter, IDebugScreenViewPresenter
{
    /// <summary>Returns the view that the screens manager still keeps, or a new hidden one.</summary>
    public static DebugViewPresenter FindOrCreate()
    {
        SceneObject screens = Sight.Find<ScreensManager>()!.SceneObject;
        if (screens.GetInChildren<DebugViewPresenter>(includeInactive: true) is { } kept)
            return kept;

        SceneObject root = DebugLayout.Canvas(screens.Transform, "DebugScreen", CanvasOrder.Screen);
        root.Add<DebugScreenController>();
        DebugViewPresenter view = root.Add<DebugViewPresenter>();
        root.SetActive(false);
        return view;
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        SceneObject.Get<DebugScreenController>()!.Init(context, OnCloseButton);
    }
}
