namespace Tilewind.Ui.Effects.Overlays;

/// <summary>Selects the landings of a flight that spawn an effect.</summary>
public enum IndexTrigger
{
    First = 0,
    Last = 1,
    All = 2,
}
