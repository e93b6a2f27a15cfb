namespace Tilewind.Ui.Modals;

/// <summary>
/// While a modal is visible, sets whether touches on it also count as gestures, and restores the setting afterwards.
/// </summary>
internal sealed class ModalGestures
{
    private static readonly ProcessValue<ModalGestures> s_current =
        ProcessValue<ModalGestures>.MadeBy(static () => new ModalGestures(), endsWithScene: true);

    private readonly OrderedDictionary<object, bool> _modals = [];
    private bool _before;
    private bool _wanted;

    public static ModalGestures Current => s_current.Value;

    public void Take(object modal, bool yieldsToUi)
    {
        if (_modals.Count == 0)
            _before = Gestures.YieldsToUi;

        Gestures.YieldsToUi = _wanted = _modals[modal] = yieldsToUi;
    }

    /// <summary>Returns to the wish of the modal below, if any. What a screen has wished since then stays.</summary>
    public void GiveBack(object modal)
    {
        if (_modals.Remove(modal) && Gestures.YieldsToUi == _wanted)
            Gestures.YieldsToUi = _wanted = _modals.Count == 0 ? _before : _modals.GetAt(_modals.Count - 1).Value;
    }
}
