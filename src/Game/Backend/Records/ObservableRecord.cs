using System.ComponentModel;
using System.Runtime.CompilerServices;

namespace Tilewind.Backend.Records;

/// <summary>The base of the backend records that the local database can store. It announces every write to a member.</summary>
public abstract class ObservableRecord : INotifyPropertyChanged
{
    public event PropertyChangedEventHandler? PropertyChanged;

    protected void Set<T>(ref T member, T value, [CallerMemberName] string name = "")
    {
        member = value;
        PropertyChanged?.Invoke(this, new PropertyChangedEventArgs(name));
    }
}
