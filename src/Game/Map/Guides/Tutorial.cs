using System.Globalization;

namespace orvel.game;

/// <summary>Points at one thing in the home, and waits until it is clicked or its time is up.</summary>
public sealed class Tutorial : Component
{
    public const string StartProjectEvents = "StartProjectEvents", FinishProjectEvents = "FinishProjectEvents";
    public const string ArrowImage = "ArrowImage", DialogView = "DialogView";

    private const int ContentOrder = 10;

    private Dictionary<string, SceneObject> _children = [];
    private SceneObject[] _hidden = [];
    private TutorialedObj? _tutorialedObj;
    private (SceneObject Parent, int Place)? _targetParentBak;
    private SceneObject? _content;
    private bool _isOver;

    /// <summary>Seconds after which it stops by itself, where above 0.</summary>
    public float autoFinishTimeLength { get; init; } = -1;

    /// <summary>The path of what is lifted above the shade.</summary>
    public string _targetPath { get; init; } = "";

    public IReadOnlyList<string> _unvisibleTargetPaths { get; init; } = [];

    /// <summary>The path of what has to be clicked; empty for the tutorial itself.</summary>
    public string _clickTargetPath { get; init; } = "";

    public string _arrowPostionObjPath { get; init; } = "";

    /// <summary>Follows this one.</summary>
    public string readyTutorialName { get; init; } = "";

    /// <summary>Seconds for which clicks do not count yet.</summary>
    public float clickDelayTime { get; set; }

    public SceneObject? Target { get; set; }

    public SceneObject? ClickTarget { get; private set; }

    /// <summary>What the arrow follows.</summary>
    public SceneObject? ArrowAnchor { get; private set; }

    public int Id => ExtractId(Object.Name);

    /// <summary>The number before the first full stop.</summary>
    public static int ExtractId(string name) => int.Parse(name.Split('.')[0], CultureInfo.InvariantCulture);

    public void Play()
    {
        Object.SetActive(true);
        Execute(StartProjectEvents);
        Target = Find(_targetPath) ?? Target;
        _tutorialedObj = Target?.GetComponent<TutorialedObj>();
        if (_tutorialedObj != null) GatherContent();
        ClickTarget = _clickTargetPath.Length == 0 ? Object : Find(_clickTargetPath);
        ArrowAnchor = Find(_arrowPostionObjPath);
        StartRoutine(Present());
        if (ClickTarget != null) EventTriggerListener.Get(ClickTarget).onClick += OnClickTarget;
        TutorialManager.Current?.StartATutorial(this);
        if (autoFinishTimeLength > 0 && !_isOver) After(autoFinishTimeLength, Stop);
    }

    public void Stop()
    {
        if (_isOver) return;
        _isOver = true;
        Object.SetActive(false);
        foreach (var thing in _hidden) thing.SetActive(true);
        _tutorialedObj.OrNull()?.End();
        if (_targetParentBak is var (parent, place) && Target.Exists() && parent.Exists())
        {
            Target.SetParent(parent);
            Target.SiblingIndex = place;
        }

        if (ClickTarget.Exists()) EventTriggerListener.Get(ClickTarget).onClick -= OnClickTarget;
        Execute(FinishProjectEvents);
        TutorialManager.Current?.FinishATutorial(this);
    }

    public void OnClickTarget(SceneObject obj)
    {
        // What still slides in takes no click either.
        var isTooSoon = obj.GetComponentInParent<SlidingCard>() is { HasArrived: false }
            || obj.GetComponentInParent<MapUITaskItem>() is { TakesClicks: false };
        if (clickDelayTime <= 0 && !isTooSoon) Stop();
    }

    public void MoveTargetAboveTutorial()
    {
        _hidden = [.. _unvisibleTargetPaths.Select(Find).OfType<SceneObject>().Where(thing => thing.ActiveSelf)];
        foreach (var thing in _hidden) thing.SetActive(false);
        if (_tutorialedObj != null)
        {
            _tutorialedObj.Begin();
        }
        else if (Target is { Parent: { } parent })
        {
            _targetParentBak = (parent, Target.SiblingIndex);
            Target.SetParent(Object);
            Target.SiblingIndex = 0;
        }

        UpdateArrowImagePos();
    }

    public void UpdateArrowImagePos()
    {
        if (ArrowAnchor.Exists() && _children.TryGetValue(ArrowImage, out var arrow))
        {
            arrow.Position = ArrowAnchor.Position with { Z = Object.Position.Z };
        }
    }

    protected override void OnCreated()
    {
        Object.Name = Object.Name.Replace("(Clone)", "");
        _children = Object.Children.DistinctBy(child => child.Name).ToDictionary(child => child.Name);
    }

    protected override void OnLateUpdate(float delta)
    {
        UpdateArrowImagePos();
        clickDelayTime -= delta;
    }

    private SceneObject? Find(string path) => path.Length == 0 ? null : World.Scenes.Find(path) ?? World.Scenes.Find(path, true);

    private void Execute(string holder)
    {
        foreach (var step in _children.GetValueOrDefault(holder)?.GetComponentsInChildren<ProjectBaseEvent>(true).ToArray() ?? [])
        {
            step.Execute();
        }
    }

    /// <summary>Words and arrow go above the lifted target; the shade, which is the tutorial's own object, stays below.</summary>
    private void GatherContent()
    {
        var parts = Object.Children.Reverse().ToArray();
        _content = Object.AddBox("Content").GetUiRect().Stretch().Object;
        foreach (var part in parts) part.SetParent(_content, false);
    }

    /// <summary>What has only just been shown has its place a frame later.</summary>
    private IEnumerator<Wait?> Present()
    {
        var arrow = ArrowAnchor == null ? null : _children.GetValueOrDefault(ArrowImage);
        arrow?.SetActive(false);
        yield return null;
        arrow?.SetActive(true);
        _content?.AddComponent(new Canvas { StandsAlone = true, SortingLayer = TutorialedObj.Layer, Order = ContentOrder });
        if (Target.Exists()) MoveTargetAboveTutorial();
    }
}
