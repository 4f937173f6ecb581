namespace OrvelCore;

/// <summary>
/// What steps ask of the window manager, which makes itself known with <c>World.SetSingle&lt;IWindowSteps&gt;</c>.
/// An empty layer means all layers, an empty name the window that the object stands in.
/// </summary>
public interface IWindowSteps
{
    void RemoveWindow(string layer, string window, SceneObject obj);

    void RunOutAction(string layer, string window, SceneObject obj);
}
