namespace orvel.game;

/// <summary>The named ways in which windows and their parts come, go and react.</summary>
public sealed class SequencesDemo : Demo
{
    public override void Build()
    {
        // Those that close their window look like the ones that don't.
        var actions = GameActions.getData().m_Actions.FindAll(action => !action.m_Name.Contains("Close"));
        var sheet = new DemoSheet(5, actions.Count, 2);
        foreach (var action in actions) sheet.Add(action.m_Description, stage => action.m_Action.Run(DemoSheet.Box(stage)));
    }
}
