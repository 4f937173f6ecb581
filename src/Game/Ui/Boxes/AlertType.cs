namespace orvel.game;

/// <summary>Which buttons an alert has.</summary>
public enum AlertType
{
    Close,
    OK,
    CloseOK,
    YesAndNo,
}
