using Engine.Ui.Layout;

namespace Engine.Ui;

public partial class UiText : IHasNeeds
{
    public Needs NeedsAlong(Axis axis) => new(0, axis == Axis.Horizontal ? PreferredWidth : PreferredHeight, 0);
}
