namespace OrvelCore;

/// <summary>
/// An element of a window that has a way in and a way out, each a named sequence that starts from where the element rests.
/// </summary>
public sealed class UI_Base : Component, IUsesUiRect
{
    private TweenSequenceState? _enterAction;
    private TweenSequenceState? _outAction;
    private Vector3 _restScale = Vector3.One;
    private Vector3 _restAngles;
    private float _restAlpha = 1;

    public enum UIActionType
    {
        eEnter,
        eOut,
    }

    /// <summary>True hides it from the start.</summary>
    public bool notActive_ { get; set; }

    /// <summary>Which sequence brings it in.</summary>
    public string enterActionDescription_ { get; set; } = "";

    public string outActionDescription_ { get; set; } = "";

    /// <summary>Where it stood in the world when it was made.</summary>
    public Vector3 m_initPosition { get; private set; }

    public Vector3 m_initLocalPosition { get; private set; }

    /// <summary>Where both ways begin.</summary>
    public Vector3 m_initAnchoredPosition3D { get; private set; }

    public void RunEnterAction(bool recursionChildren) => RunAction(UIActionType.eEnter, recursionChildren);

    public void RunOutAction(bool recursionChildren) => RunAction(UIActionType.eOut, recursionChildren);

    /// <summary>Plays the way in or out. What still plays jumps to its end first.</summary>
    /// <param name="type">Which way.</param>
    /// <param name="recursionChildren">True lets every element below play its own as well.</param>
    public void RunAction(UIActionType type, bool recursionChildren)
    {
        if (recursionChildren)
        {
            foreach (var element in Object.GetComponentsInChildren<UI_Base>()) element.RunAction(type, false);
            return;
        }

        var description = type == UIActionType.eEnter ? enterActionDescription_ : outActionDescription_;
        var sequence = GameActionManager.GetInstance().GetActionByDescription(description)?.m_Action;
        if (sequence == null || sequence.getActionCount() == 0) return;
        _enterAction?.Complete();
        _outAction?.Complete();
        ResetToInitPosition();
        var running = sequence.Run(Object);
        _enterAction = type == UIActionType.eEnter ? running : null;
        _outAction = type == UIActionType.eOut ? running : null;
    }

    public void ResetToInitPosition()
    {
        Object.GetUiRect().AnchoredPosition3D = m_initAnchoredPosition3D;
        Object.LocalScale = _restScale;
        Object.LocalEuler = _restAngles;
        if (GetComponent<CanvasGroup>() is { } group) group.Alpha = _restAlpha;
    }

    /// <summary>The sequence that it names for its way in does not exist.</summary>
    public bool isEnterActionInvaild() => IsUnknown(enterActionDescription_);

    /// <summary>The sequence that it names for its way out does not exist.</summary>
    public bool isOutActionVaild() => IsUnknown(outActionDescription_);

    protected override void OnCreated()
    {
        m_initPosition = Object.Position;
        m_initLocalPosition = Object.LocalPosition;
        m_initAnchoredPosition3D = Object.GetUiRect().AnchoredPosition3D;
        _restScale = Object.LocalScale;
        _restAngles = Object.LocalEuler;
        _restAlpha = GetComponent<CanvasGroup>()?.Alpha ?? 1;
        if (notActive_) Object.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        if (UI_Manager.IsInstantiated) UI_Manager.Instance.UnRegisterRefreshEvent(this);
    }

    protected override void OnCopied() => _enterAction = _outAction = null;

    private static bool IsUnknown(string description) =>
        description.Length > 0 && GameActionManager.GetInstance().IsActionDescriptionNotRegisted(description);
}
