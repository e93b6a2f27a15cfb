namespace Tilewind.Match3.Model.Goals;

/// <summary>How a goal behaves where several goals behave alike.</summary>
[Flags]
public enum GoalTraits
{
    None = 0,

    /// <summary>Spawners can supply the pieces.</summary>
    Spawnable = 1 << 0,

    /// <summary>New pieces can appear during play, so that the counter rises.</summary>
    Replenishable = 1 << 1,

    /// <summary>The pieces have skins, which fly to the panel.</summary>
    HasSkins = 1 << 2,
}
