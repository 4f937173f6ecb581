namespace orvel.game;

/// <summary>Somebody's card. All but the ids are keys of texts.</summary>
public sealed record CharacterInfoItem(
    string characterId, string name, string fullName, string relationship, string biography, int screenIndex, string taskId)
{
    public override string ToString() => $"[CharacterInfoItem]{characterId}";
}
