using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.CompetitionScreens.Art;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.CompetitionScreens;

/// <summary>Puts the art of an event's pack on a view.</summary>
public static class EventArt
{
    /// <summary>Loads one of an event's sprites into images. A missing sprite is logged, and the images show nothing.</summary>
    /// <param name="resources">The packs.</param>
    /// <param name="eventUid">The event.</param>
    /// <param name="key">The sprite's name within the pack.</param>
    /// <param name="description">What the error calls the sprite.</param>
    /// <param name="images">Missing and destroyed ones are skipped.</param>
    public static void ShowSprite(
        this IGameEventResourceManager resources, string eventUid, string key, string description, params UiImage?[] images)
    {
        LoadAsync().Forget();

        async Task LoadAsync()
        {
            Sprite? sprite = await resources.GetSpriteAsync(eventUid, key);
            if (sprite is null)
                QzvDebug.LogError(LogCat.Resources, $"Couldn't load {description} for event {eventUid}");

            foreach (UiImage? image in images)
                image.Show(sprite);
        }
    }

    /// <summary>Shows a sprite, or nothing at all for null.</summary>
    public static void Show(this UiImage? image, Sprite? sprite)
    {
        if (image.OrNull() is { } alive)
            (alive.Sprite, alive.Enabled) = (sprite, sprite is not null);
    }

    /// <summary>Shows the event's figure in the colours of a league, or nothing if the event has none.</summary>
    public static void ShowComposition(this GameEventReplaceableGo holder, string eventUid, League league)
    {
        holder.Refresh(eventUid, GameEventResKeys.MainAnimatedComposition);
        holder.InvokeOnGo(figure => figure.Get<ILeagueViewApplier>()?.Apply(league));
    }

    /// <summary>An image that keeps its ratio and shows nothing until it gets a sprite.</summary>
    internal static UiImage EventIcon(this UiBuilder ui, SceneObject parent, string name, float size, Vector2? at = null)
    {
        UiImage icon = ui.Icon(parent, name, "", size, at);
        icon.Enabled = false;
        return icon;
    }

    /// <summary>An image that fills its rectangle and shows nothing until it gets a sprite.</summary>
    internal static UiImage EventPicture(this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null)
    {
        UiImage picture = ui.Image(parent, name, null, size, at);
        picture.Enabled = picture.CatchesPointer = false;
        return picture;
    }

    /// <summary>An <see cref="EventPicture"/> with round corners and a border, for art that has neither.</summary>
    internal static UiImage FramedEventPicture(this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2 at)
    {
        UiImage picture = ui.EventPicture(parent, name, size, at);
        picture.SceneObject.Add<UiClip>(static clip => clip.Radius = 38);
        ui.Piece(parent, "Border", "info-border", size + new Vector2(8), at, scale: 1).CatchesPointer = false;
        return picture;
    }
}
