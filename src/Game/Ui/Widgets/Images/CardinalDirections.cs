namespace Tilewind.Ui.Widgets.Images;

/// <summary>The sides and corners of a frame.</summary>
[Flags]
public enum CardinalDirections
{
    None = 0,
    N = 1,
    NE = 2,
    E = 4,
    SE = 8,
    S = 16,
    SW = 32,
    W = 64,
    NW = 128,
    N_S = N | S,
    E_W = E | W,
    N_E_S_W = N_S | E_W,
}
