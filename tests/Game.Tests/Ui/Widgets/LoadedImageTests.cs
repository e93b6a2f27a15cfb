/*
 * Checks what avatars, remote images and loadable icons show when a load fails or arrives late.
 * The constructor prepares a failing web address and two avatar sprites on a shared WidgetStage,
 * and the tests then run the stage to let loads finish. The last test sets a root context of its
 * own, because its icon needs the resource providers.
 */
using System.Numerics;
using Engine.Loop;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Content.Resources;
using Tilewind.Player;
using Tilewind.Ui;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Tests.Ui.Widgets;

public sealed class LoadedImageTests : IDisposable
{
    private const string Broken = "https://any/broken.png";

    private readonly WidgetStage _ui = new();

    public LoadedImageTests()
    {
        _ui.Stage.Web.Answer("broken", "", status: 404);
        _ui.AddSprite("avatar_deduri");
        _ui.AddSprite("avatar_toad");
    }

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void Everybody_who_waits_for_a_broken_avatar_gets_the_default_one()
    {
        // Both avatars ask for the same address before the stage runs, so both are waiting when
        // the load fails, and each must get the default face and lose its wheel.
        AsyncAvatar[] avatars = [ShowAvatar(), ShowAvatar()];
        Array.ForEach(avatars, static avatar => avatar.Setup(new AvatarInfo(Broken, null)));
        _ui.Stage.Run(1);

        Assert.All(avatars, static avatar => Assert.Equal("avatar_deduri", FaceOf(avatar)));
        Assert.Empty(_ui.Stage.Canvas.GetAllInChildren<TurningWheel>());
    }

    [Fact]
    public void A_recycled_avatar_shows_the_latest_player()
    {
        Action deliverOldFlag = _ui.AddLateSprite("small_fr");
        _ui.AddSprite("small_gb");
        AsyncAvatar avatar = ShowAvatar();
        avatar.Setup(new AvatarInfo(Broken, "FR"));
        _ui.Stage.Step();
        avatar.Setup(new AvatarInfo("avatar_toad", "United Kingdom"));
        // The French flag arrives after the avatar has moved on to another player, so it must not
        // replace the British one.
        deliverOldFlag();
        _ui.Stage.Run(1);

        Assert.Equal(("avatar_toad", "small_gb"), (FaceOf(avatar), avatar._flagImage!.Sprite?.Name));
    }

    [Fact]
    public void A_failed_address_is_refused_for_a_minute()
    {
        AsyncImage image = _ui.Show(static (ui, root) => ui.RemoteImage(root, "Photo", new Vector2(100)));
        var errors = new List<string>();
        // The pause follows each load, so the loads start at about 0, 59 and 62 seconds. The
        // second falls within the minute and is refused without a web error; the third is past it
        // and fails on the web again, so a refusal does not prolong the wait. The last pause only
        // lets that request end.
        foreach (double pause in new double[] { 59, 3, 1 })
        {
            image.Load(Broken, "Attachments", errors.Add);
            _ui.Stage.Run(pause);
        }

        Assert.Equal(["HttpError", "", "HttpError"], errors);
    }

    [Fact]
    public void A_sprite_that_fails_to_load_ends_the_loading_look()
    {
        var indicators = new PriorityResourceProvider();
        var context = new EngineContext();
        var cache = new ResourceCache(_ui.Assets);
        context.AddServiceToRegister<IResourceCacheHandle>(cache);
        context.AddServiceToRegister(new GenericResourceProvider());
        context.AddServiceToRegister(indicators);
        context.RegisterContext(null);
        indicators.CacheResources(cache);
        cache.ReloadAllAsync().Forget();
        _ui.Stage.Step(5);
        // The icon is shown only after this, so that it finds the providers and the reloaded cache
        // in the new context.
        ContextedUiBehaviour.SetupRootContext(context);

        AsyncLoadableImage icon = _ui.Show(static (ui, root) => ui.LoadedIcon(root, "Icon"));
        icon.Show("missing");
        Assert.NotNull(icon.SceneObject.GetInChildren<TurningWheel>());

        _ui.Stage.Step(5);
        Assert.Null(icon.SceneObject.GetInChildren<TurningWheel>());
        Assert.False(icon.Image!.Enabled);
        // The missing sprite is meant to fail, so its errors are dropped before the stage is
        // disposed.
        _ui.Stage.ForgetErrors();
    }

    /// <summary>
    /// A disabled image counts as no face, so a sprite that is set but hidden cannot pass a test.
    /// </summary>
    private static string? FaceOf(AsyncAvatar avatar) =>
        avatar._avatarImage!.Image is { Enabled: true } face ? face.Sprite?.Name : null;

    private AsyncAvatar ShowAvatar() => _ui.Show(static (ui, root) => ui.PlayerAvatar(root, "Avatar", hasFlag: true));
}
