namespace orvel.game;

/// <summary>The characters that the player has met, of the running player only.</summary>
public sealed class CharacterInfoUserModel : KeptRecord, IDataModel
{
    private UserModel? _user;

    public string GetMainKey() => "characterInfos";

    public int GetPriority() => 2;

    public void SetUserModel(UserModel user) => _user = user;

    public void ChangeUID()
    {
    }

    public override CustomJSONObject? SerializeToJson(UserDataSerializeType type) => _user?.CurrUser == true ? base.SerializeToJson(type) : null;
}
