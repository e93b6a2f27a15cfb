using System.Numerics;
using Tilewind.Content;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Ui.Look;

/// <summary>Builds places for pictures that are loaded at run time.</summary>
public static class LookImages
{
    /// <summary>Flags are four units wide and three high.</summary>
    private const float FlagRatio = 0.75f;

    /// <summary>Adds an image that loads one of the game's sprites by name.</summary>
    public static AsyncLoadableImage LoadedIcon(
        this UiBuilder ui, SceneObject parent, string name, float size = 96, Vector2? at = null)
    {
        UiImage icon = ui.Icon(parent, name, "", size, at);
        icon.Enabled = false;
        return icon.SceneObject.Add<AsyncLoadableImage>();
    }

    /// <summary>Adds a holder that loads a template by name.</summary>
    public static AsyncLoadablePrefab LoadedTemplate(
        this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null) =>
        ui.Object(parent, name, size, at).Add<AsyncLoadablePrefab>();

    /// <summary>Adds an image that loads a picture from the web.</summary>
    public static AsyncImage RemoteImage(this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null)
    {
        UiImage image = ui.Icon(parent, name, "", at: at);
        image.Rect.SizeDelta = size;
        return MakeRemote(image);
    }

    /// <summary>A player's avatar in its frame. Fill it with <see cref="AsyncAvatar.Setup"/>.</summary>
    /// <param name="hasFlag">Puts the flag of the player's country on the lower right corner.</param>
    public static AsyncAvatar PlayerAvatar(
        this UiBuilder ui, SceneObject parent, string name, float size = 112, Vector2? at = null, bool hasFlag = false)
    {
        UiImage face = ui.Avatar(parent, name, size: size, at: at);
        SceneObject frame = face.Transform.Parent!.SceneObject;

        // Pictures from the web have corners, which would stick out of the frame.
        face.SceneObject.Add<UiClip>(clip => clip.Radius = size * 0.24f);
        return frame.Add<AsyncAvatar>(avatar =>
        {
            avatar._avatarImage = MakeRemote(face);
            if (hasFlag)
                avatar._flagImage = ui.Flag(frame, "Flag", size * 0.44f, new Vector2(size * 0.34f, size * -0.36f));
        });
    }

    /// <summary>A place for the flag of a country. The image is disabled until it gets a sprite.</summary>
    public static UiImage Flag(this UiBuilder ui, SceneObject parent, string name, float width = 56, Vector2? at = null)
    {
        UiImage flag = ui.Icon(parent, name, "", width, at);
        flag.Rect.SizeDelta = new Vector2(width, width * FlagRatio);
        flag.Enabled = false;
        return flag;
    }

    /// <summary>The crown of one of the first three places. Set it with <see cref="CrownUIController.Setup"/>.</summary>
    public static CrownUIController RankCrown(
        this UiBuilder ui, SceneObject parent, string name, float size = 72, Vector2? at = null)
    {
        UiImage image = ui.Icon(parent, name, "rank-crown-1", size, at);
        return image.SceneObject.Add<CrownUIController>(crown =>
        {
            crown._crownImages = [image];
            crown._crownSprites = [.. Enumerable.Range(1, 3).Select(static rank => LookPictures.Find($"rank-crown-{rank}"))];
        });
    }

    private static AsyncImage MakeRemote(UiImage image)
    {
        image.Enabled = false;
        return image.SceneObject.Add<AsyncImage>(remote =>
            (remote._image, remote.loadingActivityPrefab) = (image, Templates.Get(GenericResKeys.LoadingImageIndicator)));
    }
}
