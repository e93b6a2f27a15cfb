using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Journal;

/// <summary>Opens the travel journal and its postcards.</summary>
public static class JournalModals
{
    public static void ShowTravelJournal(this IModalsBuilder modalsBuilder) =>
        modalsBuilder.CreateModalView<ZazevovozizModalController>(ModalsType.ZazevovozizModal)!.ShowModal(ShowMode.Delayed);

    /// <summary>Loads the snapshot of a scene and shows it as a postcard.</summary>
    public static async Task ShowSnapshotAsync(this IModalsBuilder modalsBuilder, IEpisodicScenesManager scenes, string sceneUid)
    {
        var modal = modalsBuilder.CreateModalView<ZazevovozizSnapshotModalController>(ModalsType.ZazevovozizSnapshotModal)!;
        modal.Setup(
            await scenes.SnapshotOf(sceneUid),
            scenes.CityNameOf(sceneUid),
            scenes.CountryNameOf(sceneUid),
            scenes.SubTitleOf(sceneUid),
            scenes.UniqueInfoOf(sceneUid),
            onComplete: null,
            SnapshotMode.Default);
        modal.ShowModal();
    }
}
