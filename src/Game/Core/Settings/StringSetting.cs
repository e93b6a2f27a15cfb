using Engine.Storage;

namespace Tilewind.Core.Settings;

/// <summary>One text of the preference store. Two objects of one name do not see each other's changes.</summary>
public sealed class StringSetting(string name, string defaultValue)
{
    private readonly string _name = name;
    private string _val = Preferences.GetString(name, defaultValue);

    public event Action<string>? ValueChanged;

    public string Value
    {
        get => _val;
        set
        {
            if (_val == value)
                return;

            _val = value;
            Preferences.Set(_name, value);
            Preferences.Save();
            ValueChanged?.Invoke(value);
        }
    }
}
