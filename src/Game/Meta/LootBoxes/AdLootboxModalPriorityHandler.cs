/*
 * Connects the loot box offer to the automatic popups: the manager decides whether the offer is
 * due, and showing it means asking the manager to open the modal.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.LootBoxes;

public sealed class AdLootboxModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    private readonly AdLootboxManager _lootbox = context.Resolve<AdLootboxManager>();

    public override bool ShouldShow(ScreenType currentScreen) => _lootbox.ShouldShowAnnouncement();

    public override IEnumerator Show(Action<bool> successCallback)
    {
        _lootbox.ShowAnnouncement();
        // Reported right after the request, without waiting for the player's answer.
        successCallback(true);
        yield break;
    }
}
