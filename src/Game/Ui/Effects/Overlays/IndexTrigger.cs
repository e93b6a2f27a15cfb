namespace Tilewind.Ui.Effects.Overlays;

/// <summary>Which landings of a flight spawn an effect.</summary>
public enum IndexTrigger
{
    First = 0,
    Last = 1,
    All = 2,
}
