namespace orvel.game;

/// <summary>A wall between two cells, in a level file.</summary>
public sealed class BorderConfig
{
    public bool isSteady = true;
    public int hp;

    public void Deserialize(CustomJSONObject json)
    {
        isSteady = json.GetBool("isSteady", true);
        hp = json.GetInt("hp", 0);
    }

    public void Serialize(CustomJSONObject json)
    {
        json.Set("isSteady", isSteady);
        json.Set("hp", hp);
    }
}
