/*
 * Draws a logo as two images, an emblem laid over a background, and can act as a button. Both ways
 * of building go through AddTo and start with the fallback's pictures, which Setup then replaces.
 * For a logo built as a button, OnCreated connects the tap to a callback that can be set or
 * changed later.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Logos;

/// <summary>Shows a team's logo: an emblem on a background.</summary>
public sealed class TeamLogoView : QzvComponent
{
    /// <summary>Null for a logo that takes no taps.</summary>
    [Authored]
    private UiButton? _actionButton;

    [Authored]
    private UiImage _background = null!;

    [Authored]
    private UiImage _logo = null!;

    private Action? _clickCallback;

    private static TeamsLogoConfig.TeamLogoConfig Fallback => TeamsLogoConfig.FallbackTeamLogoConfig;

    public static TeamLogoView Build(UiBuilder ui, SceneObject parent, float size, Vector2? at = null) =>
        AddTo(ui, ui.Icon(parent, "Logo", Fallback.BackgroundName, size, at).SceneObject, size);

    /// <summary>Builds a logo whose tap runs the callback of <see cref="SetClickCallback"/>.</summary>
    public static TeamLogoView BuildButton(UiBuilder ui, SceneObject parent, string name, float size, Vector2? at = null) =>
        AddTo(ui, ui.IconButton(parent, name, Fallback.BackgroundName, size, at).SceneObject, size);

    /// <summary>An empty or unknown uid shows the fallback.</summary>
    public void Setup(string? uid) => Setup(TeamsLogoConfig.GetTeamLogoConfig(uid));

    /// <summary>
    /// An image without a picture is disabled on its own, so a logo that lacks its emblem still
    /// shows its background.
    /// </summary>
    public void Setup(TeamsLogoConfig.TeamLogoConfig config)
    {
        (_background.Sprite, _logo.Sprite) = (config.Background, config.Logo);
        (_background.Enabled, _logo.Enabled) = (_background.Sprite is not null, _logo.Sprite is not null);
    }

    /// <summary>
    /// Takes effect at the next tap without touching the button. Null makes taps do nothing.
    /// </summary>
    public void SetClickCallback(Action? clickCallback) => _clickCallback = clickCallback;

    protected override void OnCreated()
    {
        base.OnCreated();
        _actionButton?.ReplaceOnClick(ActionButtonClicked);
    }

    /// <summary>
    /// Looks for a button on the background's object: BuildButton puts one there, while for a plain
    /// icon the field stays null and OnCreated connects nothing.
    /// </summary>
    private static TeamLogoView AddTo(UiBuilder ui, SceneObject background, float size) => background.Add<TeamLogoView>(view =>
    {
        (view._actionButton, view._background) = (background.Get<UiButton>(), background.Get<UiImage>()!);
        view._logo = ui.Icon(background, "Emblem", Fallback.Uid, size);
    });

    private void ActionButtonClicked() => _clickCallback?.Invoke();
}
