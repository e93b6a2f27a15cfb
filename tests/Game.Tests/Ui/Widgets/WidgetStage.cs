using Engine.Drawing;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Engine.Values;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Content.Images;
using Tilewind.Content.Resources;
using Tilewind.Meta.Wallet;
using Tilewind.Tests.Content;
using Tilewind.Tests.Ui.Localization;
using Tilewind.Ui;
using Tilewind.Ui.Localization;

namespace Tilewind.Tests.Ui.Widgets;

/// <summary>A stage whose widgets get their services from a root context with fake assets.</summary>
internal sealed class WidgetStage : IDisposable
{
    public WidgetStage()
    {
        var context = new EngineContext();
        context.AddServiceToRegister(new SceneObject("Images").Add<ImageContentLoadSystem>());
        context.AddServiceToRegister<IAssetsManager>(Assets);
        context.AddServiceToRegister<ILocalizationManager>(Texts);
        context.AddServiceToRegister(new ImageContentCacheSystem());
        context.AddServiceToRegister(new FlagsLoader(Assets));
        context.AddServiceToRegister(new CurrencyIconsLoader(Assets));
        context.RegisterContext(null);
        ContextedUiBehaviour.SetupRootContext(context);
    }

    public TestStage Stage { get; } = new();

    public FakeAssets Assets { get; } = [];

    public PlainTexts Texts { get; } = [];

    /// <summary>Builds a widget in a template and shows a copy of it, as a screen would.</summary>
    public T Show<T>(Func<UiBuilder, SceneObject, T> build)
        where T : Component
    {
        var ui = new UiBuilder();
        SceneObject root = ui.Root();
        build(ui, root);
        T shown = Templates.Copy(root, Stage.Canvas.Transform, active: true).GetInChildren<T>(includeInactive: true)!;
        Stage.Step();
        return shown;
    }

    /// <summary>Makes a sprite of this name that can be loaded at once.</summary>
    public Sprite AddSprite(string name)
    {
        var sprite = new Sprite(name, null!, new Rect(0, 0, 8, 8));
        Assets[name] = sprite;
        return sprite;
    }

    /// <summary>Makes a sprite of this name that arrives when the returned action runs.</summary>
    public Action AddLateSprite(string name)
    {
        Sprite sprite = AddSprite(name);
        var arrival = new TaskCompletionSource<object>();
        Assets[name] = arrival.Task;
        return () => arrival.SetResult(sprite);
    }

    public void Dispose() => Stage.Dispose();
}
