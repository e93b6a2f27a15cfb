namespace Tilewind.Ui.Modals;

/// <summary>The parameters of a modal. Two of one type are equal unless the type compares more.</summary>
public abstract class ModalSetupParamsBase
{
    public static bool operator ==(ModalSetupParamsBase? left, ModalSetupParamsBase? right) =>
        left is null ? right is null : left.Equals(right);

    public static bool operator !=(ModalSetupParamsBase? left, ModalSetupParamsBase? right) => !(left == right);

    public override bool Equals(object? obj) => obj?.GetType() == GetType();

    public override int GetHashCode() => GetType().GetHashCode();
}
