/*
 * Answers the layout's size requests from cached measurements, renewed when the edits or the
 * fonts' version change, and the height also when the rectangle's width does.
 */
using Engine.Text;
using Engine.Ui.Layout;

namespace Engine.Ui;

public partial class UiText : IHasNeeds
{
    /// <summary>What the remembered sizes were measured for: measuring makes the letters be set anew.</summary>
    private (int Edits, int Fonts) _measured = (-1, 0);
    private float _wantedWidth;
    private float _wantedHeight;
    private float _heightForWidth;

    public Needs NeedsAlong(Axis axis)
    {
        if (_measured != (_edits, Fonts.Version))
        {
            _measured = (_edits, Fonts.Version);
            _wantedWidth = PreferredWidth;
            // NaN differs from every width, so the next vertical request measures again even at an
            // unchanged width.
            _heightForWidth = float.NaN;
        }

        if (axis == Axis.Horizontal)
            return new Needs(0, _wantedWidth, 0);

        float width = Rect.Size.X;
        if (width != _heightForWidth)
        {
            _heightForWidth = width;
            _wantedHeight = PreferredHeight;
        }

        return new Needs(0, _wantedHeight, 0);
    }
}
