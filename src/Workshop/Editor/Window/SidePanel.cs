namespace OrvelCore;

/// <summary>A panel along the left or the right edge, under the bar. It slides in and out, and is out at first.</summary>
public sealed class SidePanel : Component
{
    public bool IsShown
    {
        get;
        set
        {
            if (field == value) return;
            GetComponent<CanvasGroup>()!.CatchesPointer = field = value;
            Object.SetActive(true);
            GetComponent<UI_Base>()!.RunAction(value ? UI_Base.UIActionType.eEnter : UI_Base.UIActionType.eOut, false);
        }
    }

    public static SidePanel Add(SceneObject root, string name, bool isLeft)
    {
        var (width, side) = isLeft ? (300, "left") : (560, "right");
        var plate = root.AddPlate(name, 0, 0, width, 968, EditorParts.Slate);
        plate.GetUiRect().AnchorAt(isLeft ? 0 : 1, 1).Place((isLeft ? 1 : -1) * (12 + (width / 2)), -584, width, 968);
        plate.Moves("Slide in from " + side, "Slide out to " + side);
        plate.SetActive(false);
        return plate.AddComponent<SidePanel>();
    }
}
