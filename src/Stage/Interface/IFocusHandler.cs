namespace Stage;

/// <summary>Something that keys are typed into once it has been focused.</summary>
public interface IFocusHandler
{
    void OnFocused();

    void OnFocusLost();
}
