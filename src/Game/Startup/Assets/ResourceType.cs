namespace orvel.game;

/// <summary>What a loaded file is taken for. Templates are code, so no file ever becomes one.</summary>
public enum ResourceType
{
    Text,
    Json,
    Bin,
    Texture,
    Prefab,
}
