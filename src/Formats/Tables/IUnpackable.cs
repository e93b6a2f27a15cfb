namespace Tilewind.Formats.Tables;

/// <summary>A table that can be copied into its object form.</summary>
internal interface IUnpackable<out TObjectForm>
{
    TObjectForm UnPack();
}
