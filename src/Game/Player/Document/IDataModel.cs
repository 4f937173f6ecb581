namespace orvel.game;

/// <summary>
/// A feature's own section of the player's document, under a key of its own. Write the class and name it in
/// <see cref="ReflectionType"/>; every document then makes one.
/// </summary>
public interface IDataModel : IUserRecord
{
    string GetMainKey();

    /// <summary>Lower ones come first in the document.</summary>
    int GetPriority();

    /// <summary>Called once, right after it was made.</summary>
    void SetUserModel(UserModel user);

    /// <summary>The player is somebody else from now on.</summary>
    void ChangeUID();
}
