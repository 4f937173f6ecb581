/*
 * Waits until the map is in its normal state and the version's letter is due, then delivers and
 * opens it once and leaves the queue.
 */
namespace orvel.game;

/// <summary>Hands over the letter of a new version, whose id is the version's number.</summary>
public sealed class OrderActionVersonUpdateMailBox : IOrderAction
{
    public IOrderActionType CurrOrderActionType() => IOrderActionType.VersionUpdateMail;

    public bool Execute()
    {
        var mail = MailManager.current;
        var game = GameManager.Instance;
        if ((game.isMapScene && BrumeEnvController.Current?.Status != BrumeEnvStatus.Normal) || !mail.CheckVersionUpdate())
        {
            return false;
        }

        // Both marks make CheckVersionUpdate answer false from now on, even where the table has no
        // letter for this version.
        var version = mail.GameVersion = CommonConfig.GameVersion ?? "";
        game.User!.VersionRewardsList.Add(version);
        mail.ShowMailLetterPaper(mail.AddLocalMail(version));
        OrderActionManager.UnRegisterAction(this);
        return true;
    }
}
