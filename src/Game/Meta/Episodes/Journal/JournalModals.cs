using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Journal;

/// <summary>Opens the travel journal and its postcards.</summary>
public static class JournalModals
{
    public static void ShowTravelJournal(this IModalsBuilder modalsBuilder) =>
        modalsBuilder.CreateModalView<ZazevovozizModalController>(ModalsType.ZazevovozizModal)!.ShowModal(ShowMode.Delayed);

    /// <summary>Loads the snapshot of a scene and shows it as a postcard.</summary>
    /// <param name="modalsBuilder">Makes the modal.</param>
    /// <param name="scenes">Knows the scene.</param>
    /// <param name="sceneUid">The scene of the postcard.</param>
    /// <param name="isWanted">Asked once the picture has loaded, as the player may have gone on.</param>
    public static async Task ShowSnapshotAsync(
        this IModalsBuilder modalsBuilder, IEpisodicScenesManager scenes, string sceneUid, Func<bool> isWanted)
    {
        var modal = modalsBuilder.CreateModalView<ZazevovozizSnapshotModalController>(ModalsType.ZazevovozizSnapshotModal)!;
        Sprite? picture = await scenes.SnapshotOf(sceneUid);
        if (!isWanted())
            return;

        modal.Setup(
            picture,
            scenes.CityNameOf(sceneUid),
            scenes.CountryNameOf(sceneUid),
            scenes.SubTitleOf(sceneUid),
            scenes.UniqueInfoOf(sceneUid),
            onComplete: null,
            SnapshotMode.Default);
        modal.ShowModal();
    }
}
