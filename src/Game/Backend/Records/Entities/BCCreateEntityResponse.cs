namespace Tilewind.Backend.Records.Entities;

/// <summary>The reply of an entity's creation.</summary>
public sealed class BCCreateEntityResponse : BCResponse<BCEntityData>;
