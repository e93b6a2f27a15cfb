using Tilewind.Meta.Races.Looks;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

[DataAsset(Name)]
internal static class RaceEventIntroConfig
{
    public const string Name = "GenericInfoModalConfig_RaceEventIntro";

    public static GenericInfoModalConfig Build() => Of<RaceEventIntroContent>();

    /// <summary>An intro with a countdown and an info button, whose picture comes from the race's look.</summary>
    /// <param name="build">Adds parts in front of the picture; they may reach beyond it.</param>
    public static GenericInfoModalConfig Of<TContent>(Action<UiBuilder, TContent>? build = null)
        where TContent : RaceEventIntroContent, new()
    {
        var ui = new UiBuilder();
        SceneObject root = ui.Root("RaceIntro", InfoPictures.Size);
        var content = root.Add<TContent>();
        content._eventPictureRenderer = ui.EventPicture(root, "Picture");
        content._eventPictureRenderer.SceneObject.Add<UiClip>(static clip => clip.Radius = 38);
        build?.Invoke(ui, content);
        return new GenericInfoModalConfig
        {
            ContentPrefab = root,
            ShowTimer = true,
            ShowInfoButton = true,
            ForceDisableContentMask = build is not null,
        };
    }
}
