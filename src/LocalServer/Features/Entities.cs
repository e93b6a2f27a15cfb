/*
 * Keeps one list of entities per player in the state store. Other features use Of, Add and Remove
 * with a profile id of their choice, while the client operations pass the id of the calling
 * player. Add appends to the list, and that is what gives Of its order.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features;

/// <summary>The JSON records that belong to a player, such as gifts. A client sees only its own.</summary>
public sealed class Entities : ServerFeature
{
    private const string Service = "entity";

    private static readonly StateKey<List<Entity>> s_entities = new("entities");

    /// <summary>A player's entities of one type, oldest first. They can go into an answer as they are.</summary>
    public List<Entity> Of(string profileId, string type) =>
        State.Of(s_entities, profileId).FindAll(entity => entity.EntityType == type);

    /// <param name="data">Written as JSON.</param>
    public Entity Add(string profileId, string type, object? data)
    {
        // The data is turned into JSON at once, so later changes to the object passed in do not
        // reach the stored entity. Null data is stored as null.
        JsonNode? json = JsonSerializer.SerializeToNode(data, ServerJson.Options);
        var entity = new Entity(World.NewId(), type, Version: 1, World.NowMilliseconds, World.NowMilliseconds, json);
        State.Of(s_entities, profileId).Add(entity);
        return entity;
    }

    /// <summary>
    /// An unknown id removes nothing and raises no error; Delete makes its own checks first.
    /// </summary>
    public void Remove(string profileId, string entityId) =>
        State.Of(s_entities, profileId).RemoveAll(entity => entity.EntityId == entityId);

    protected internal override void Register(Routes routes)
    {
        routes.Operation(Service, "GetEntitiesByType", call => new { entities = Of(call.Player.Id, call.Text("entityType")) });
        routes.Operation(
            Service, "CreateEntity", call => Add(call.Player.Id, call.Text("entityType"), call.Embedded<JsonNode>("jsonData")));
        routes.Operation(Service, "DeleteEntity", Delete);
    }

    /// <summary>
    /// The entity is looked up first because the version check needs it. A client sends the version
    /// it knows, or -1 to delete whatever the version is: for an entity at version 1, both 1 and -1
    /// pass and 2 is refused.
    /// </summary>
    private object? Delete(ServerCall call)
    {
        string id = call.Text("entityId");
        Entity? entity = State.Of(s_entities, call.Player.Id).Find(entity => entity.EntityId == id);
        Refusal.Unless(entity is not null, Reason.MissingRecord, "There is no such entity");
        int version = call.Int("version");
        Refusal.Unless(version == -1 || version == entity.Version, Reason.VersionMismatch, "The entity has changed");
        Remove(call.Player.Id, id);
        return null;
    }

    /// <summary>One entity. Times are Unix milliseconds.</summary>
    public sealed record Entity(
        [property: JsonPropertyName("entityId")] string EntityId,
        [property: JsonPropertyName("entityType")] string EntityType,
        [property: JsonPropertyName("version")] int Version,
        [property: JsonPropertyName("createdAt")] long CreatedAt,
        [property: JsonPropertyName("updatedAt")] long UpdatedAt,
        [property: JsonPropertyName("data")] JsonNode? Data);
}
