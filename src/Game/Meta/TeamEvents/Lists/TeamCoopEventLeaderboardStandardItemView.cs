/*
 * Fills a pooled row with one member's avatar, place, name, score and prize. Build makes the
 * widgets of the template, and SetupForPlayerItem then fills them, leaving the shared parts to
 * InternalSetup and SetupPrizes of the base class. OnRelease drops the item, so a null CachedItem
 * tells the subclass that the row is not in use.
 */
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.Leaderboards.Views;
using Tilewind.Ui.Look;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.TeamEvents.Lists;

/// <summary>A member's row. The best places show a gift box, whose bubble lists the prize.</summary>
public class TeamCoopEventLeaderboardStandardItemView : TeamEventLeaderboardStandardItemView
{
    private static readonly string[] s_boxes = ["generic_box_gold", "generic_box_grey", "generic_box_bronze"];

    [Authored]
    private AsyncAvatar _asyncAvatar = null!;

    [Authored]
    private UiImage _boxImage = null!;

    [Authored]
    private UiImage _ribbonImage = null!;

    /// <summary>Null while the row is in the pool.</summary>
    public TeamCoopEventLeaderboardStandardItem? CachedItem { get; private set; }

    /// <summary>True shows a prize of one item as that item instead of a box.</summary>
    protected virtual bool ShowsSingleItems => false;

    public void SetupForPlayerItem(TeamCoopEventLeaderboardStandardItem item, TeamCoopEventLeaderboardCommonViewData common)
    {
        CachedItem = item;
        _asyncAvatar.Setup(RankRowLook.AvatarOf(item.PlayerAvatar, item.PlayerCountry));
        InternalSetup(common, item.Rank, item.PlayerName, item.Score, item.IsOwnEntry);

        Dictionary<string, int> prize = item.RewardDictionary;
        // Count is the number of different items, not their amount: one key with the amount 500 is
        // still a single item.
        bool showsItem = ShowsSingleItems && prize.Count == 1;
        bool showsBox = prize.Count > 0 && !showsItem;
        SetupPrizes(common, showsItem ? prize : null, showsBox ? new OverlayDialogConfig { RewardToDisplay = prize } : null);
        _boxImage.SceneObject.SetActive(showsBox);
        if (!showsBox)
            return;

        // The clamp keeps the index inside the three boxes: rank 1 takes s_boxes[0] and ribbon_1,
        // while rank 7 with a prize takes the bronze box and ribbon_3.
        int place = Math.Clamp(item.Rank, 1, s_boxes.Length);
        _boxImage.Sprite = LookPictures.Find(s_boxes[place - 1]);
        common.Resources.ShowSprite(common.Event.Uid, $"ribbon_{place}", $"ribbon 'ribbon_{place}'", _ribbonImage);
    }

    public override void OnRelease()
    {
        _asyncAvatar.ManualStop();
        CachedItem = null;
        base.OnRelease();
    }

    internal override void Build(UiBuilder ui, SceneObject card)
    {
        base.Build(ui, card);
        _asyncAvatar = ui.PlayerAvatar(card, "Avatar", 92, RankRowLook.PictureAt, hasFlag: true);
        _boxImage = ui.Icon(card, "Box", s_boxes[0], 88, PrizePlace);
        // The ribbon is a child of the box, so switching the box off hides both.
        _ribbonImage = ui.EventIcon(_boxImage.SceneObject, "Ribbon", 88);
    }
}
