using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Art;

/// <summary>Shows a league by the skin of a figure, whose skins are named "Silver", "Gold" and "Fire".</summary>
public sealed class SkeletonLeagueViewApplier : QzvComponent, ILeagueViewApplier
{
    [Authored]
    internal SkeletonView _skeletonGraphic = null!;

    public void Apply(League league) => _skeletonGraphic.SetSkin(_skeletonGraphic.StartSkin = league.ToSkinName());
}
