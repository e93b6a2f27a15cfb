/*
 * Shows one selectable avatar picture and reports a tap on it with the avatar's name. Setup names
 * the avatar, stores the callback and starts loading the picture; if that load fails, a built-in
 * sprite is shown in its place. The item does not select itself when tapped: the owner decides,
 * and calls SetAsSelected.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Ui;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Player.Views.ChangeName;

/// <summary>One avatar in the grid of the change-name modal.</summary>
public sealed class AvatarItem : ContextedUiBehaviour
{
    private const string ImageTag = "Avatars";

    [Authored]
    internal AsyncImage _avatarImage = null!;

    [Authored]
    internal SceneObject? _selectedHolder;

    [Authored]
    internal UiButton _button = null!;

    private IAssetsManager _assetsManager = null!;
    private Action<string>? _selectedCallback;

    public string AvatarName { get; private set; } = "";

    public void Setup(string avatarName, Action<string> selectedCallback)
    {
        LazyInit();
        AvatarName = avatarName;
        _selectedCallback = selectedCallback;
        SetAsSelected(false);
        _avatarImage.Load(avatarName, ImageTag, _ => ShowFallbackAsync().Forget());
    }

    /// <summary>
    /// Does nothing, and plays no sound, for an item without a marker.
    /// </summary>
    public void SetAsSelected(bool selected)
    {
        if (_selectedHolder.OrNull() is not { } marker)
            return;

        AudioProxy.PlaySound("GenericButtonTap");
        marker.SetActive(selected);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _assetsManager = context.Resolve<IAssetsManager>();
        // The callback and the name are read at the time of the tap, so a later Setup takes effect
        // without setting the button again.
        _button.ReplaceOnClick(() => _selectedCallback?.Invoke(AvatarName));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _avatarImage.OrNull()?.Stop();
    }

    private async Task ShowFallbackAsync()
    {
        Sprite? fallback = await _assetsManager.LoadSpriteAsync(GenericResourceProvider.FallbackOfflineAvatar);
        // The item may have been destroyed while the sprite was loading, so the image is checked
        // again after the wait.
        _avatarImage.OrNull()?.ReplaceSprite(fallback);
    }
}
