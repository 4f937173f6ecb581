/*
 * Opens the rules as a plain box whose behaviour comes wholly from ActivityBox.
 */
namespace orvel.game;

/// <summary>The party's three rules.</summary>
[Box(Path, PopupPanelType.BeachActivityIntroUI)]
public sealed class BeachActivityIntroUI() : ActivityBox(BeachPartyEvent.Kind)
{
    public const string Path = BeachPartyEvent.Folder + "BeachParty_RuleIntro";
}
