/*
 * Sets up the shared services for a gallery page and returns them as one context. The services are
 * built first and put into the context together with the caller's own, then the image cache is
 * initialised from it and the context becomes the root for interface behaviours. Call it before
 * showing widgets that need it.
 */
using Engine.Web;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Content.Images;
using Tilewind.Content.Resources;
using Tilewind.DevTools.Boards;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Localization;

namespace Tilewind.DevTools.Gallery.Widgets;

/// <summary>The services that widgets need on a gallery page, where no game runs.</summary>
internal static class WidgetServices
{
    /// <summary>Makes the services the root context of the interface.</summary>
    public static IContext Provide(IConfig config, params object[] others)
    {
        // The transport is static, so from here on web requests are answered by drawn patterns,
        // also outside this page.
        WebRequest.Transport = new AvatarServer();
        var texts = new LocalizationManager(null);
        texts.SetConfig(config, null);
        var pictures = new StagePictures();
        var images = new ImageContentCacheSystem();
        IContext context = StandIn.For<IContext>(
        [
            config,
            texts,
            pictures,
            images,
            new SceneObject("Images").Add<ImageContentLoadSystem>(),
            new StageAssets(),
            new FlagsLoader(pictures),
            new CurrencyIconsLoader(pictures),
            .. others,
        ]);
        images.InitializeByContext(context);
        ContextedUiBehaviour.SetupRootContext(context);
        return context;
    }
}
