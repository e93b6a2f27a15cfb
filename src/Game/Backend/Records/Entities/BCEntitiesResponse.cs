namespace Tilewind.Backend.Records.Entities;

/// <summary>The reply of a fetch of entities by type.</summary>
public sealed class BCEntitiesResponse : BCResponse<BCEntitiesResponseData>;
