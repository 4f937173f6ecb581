namespace OrvelCore;

/// <summary>A window of the shell.</summary>
public interface IWindow
{
    SceneObject Transform { get; }

    void Init();

    void Show();

    void Hide();

    void Close(bool destroy);

    void ClearUIComponents();
}
