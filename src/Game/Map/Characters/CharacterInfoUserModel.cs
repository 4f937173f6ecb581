namespace orvel.game;

/// <summary>The characters that the player has met, of the running player only.</summary>
public sealed class CharacterInfoUserModel : KeptRecord, IDataModel
{
    // Marks on saves of older versions, whose characters have to be set right once.
    public const string UPDATE_JSON_TAG = "updateJson";
    public const string UPDATE_EVENT_JSON_TAG = "update_event_json_tag";
    public const string UPDATE_JSON_CORRECT_DATA = "update_event_correct_tag";

    private UserModel? _user;

    public string GetMainKey() => "characterInfos";

    public int GetPriority() => 2;

    public void SetUserModel(UserModel user) => _user = user;

    public void ChangeUID()
    {
    }

    public override CustomJSONObject? SerializeToJson(UserDataSerializeType type) =>
        _user?.CurrUser == true ? base.SerializeToJson(type) : null;
}
