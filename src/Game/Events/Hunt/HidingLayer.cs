using System.Globalization;

namespace orvel.game;

/// <summary>
/// Things that hide on the map. Each day's are drawn from its points, and the preferences keep which of them were found.
/// </summary>
/// <param name="key">Of the record: the points by their number, those found with a "_" behind it, such as "3_|7|12".</param>
public abstract class HidingLayer<TPoint>(string key) : Component where TPoint : class
{
    /// <summary>In the name of a point that is easy to find.</summary>
    public const string EasyMark = "_e_";

    public TPoint[] EggPoints { get; set; } = [];

    /// <summary>The day's points; true while something still hides there.</summary>
    public OrderedDictionary<TPoint, bool> CurrentEggPoints { get; private set; } = [];

    /// <summary>How many of the day's things were found. Asked each frame, so it leaves nothing to be collected.</summary>
    public int FoundCount
    {
        get
        {
            var found = 0;
            for (var i = 0; i < CurrentEggPoints.Count; i++)
            {
                if (!CurrentEggPoints.GetAt(i).Value) found++;
            }

            return found;
        }
    }

    public int totalEasyEggCount { get; init; } = 4;
    public int totalHardEggCount { get; init; } = 3;

    private string[] Record => Preferences.Current.GetString(key).Split('|');

    /// <summary>Draws the day's points. Where something was left unfound, nothing hides again.</summary>
    public void Refresh()
    {
        HideAll();
        CurrentEggPoints.Clear();
        var record = Record;
        var free = EggPoints.Where((_, index) => !record.Contains($"{index}"))
            .ToLookup(point => ObjectOf(point).Name.Contains(EasyMark));
        List<TPoint> easy = [.. free[true]];
        List<TPoint> hard = [.. free[false]];
        if (easy.Count < totalEasyEggCount || hard.Count < totalHardEggCount)
        {
            GameDebug.LogError(easy.Count < totalEasyEggCount ? "map egg ESAY point 数量太少" : "map egg HARD point 数量太少");
            return;
        }

        Draw(easy, totalEasyEggCount);
        Draw(hard, totalHardEggCount);
        Serialize();
    }

    public void Serialize()
    {
        Preferences.Current.SetString(
            key, string.Join(
                '|', CurrentEggPoints.Select(placed => Array.IndexOf(EggPoints, placed.Key) + (placed.Value ? "" : "_"))));
        Preferences.Current.Save();
    }

    public void Deserialize()
    {
        // The last finds may still be on their way to the disk.
        UserDataFile.Instance.Flush();
        CurrentEggPoints.Clear();
        foreach (var item in Record)
        {
            if (int.TryParse(item.Replace("_", ""), CultureInfo.InvariantCulture, out var index)
                && EggPoints.ElementAtOrDefault(index) is { } point)
                CurrentEggPoints.TryAdd(point, !item.Contains('_'));
        }
    }

    public void Reset()
    {
        Preferences.Current.DeleteKey(key);
        Preferences.Current.Save();
    }

    protected abstract SceneObject ObjectOf(TPoint point);

    protected abstract void SetVisible(TPoint point, bool isVisible);

    protected void ShowHidden()
    {
        foreach (var (point, isHiding) in CurrentEggPoints) SetVisible(point, isHiding);
    }

    protected void HideAll()
    {
        foreach (var point in CurrentEggPoints.Keys) SetVisible(point, false);
    }

    /// <summary>
    /// Finds the foremost thing under a pixel, for good. It is counted and saved before the preferences say that it is gone: a
    /// program that ends in between leaves it where it was.
    /// </summary>
    /// <param name="count">Takes its point, and where on the screen it sat.</param>
    protected void Find(Vector2 screenPosition, Action<TPoint, Vector3> count)
    {
        if (MapManager.Current is not { } map) return;
        foreach (var hit in map.HitsAt(screenPosition))
        {
            if (hit.Object.GetComponentInParent<HidingLayer<TPoint>>() != this) continue;
            if (CurrentEggPoints.FirstOrDefault(
                placed => placed.Value && hit.Object.IsBelow(ObjectOf(placed.Key))).Key is not { } point)
            {
                continue;
            }

            CurrentEggPoints[point] = false;
            SetVisible(point, false);
            count(point, new(map.mapCamera.camera.WorldToScreen(hit.Object.Position), 0));
            UserDataFile.Instance.AfterWriting(Serialize);
            return;
        }
    }

    protected override void OnCopied() => CurrentEggPoints = [];

    private void Draw(List<TPoint> points, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var index = World.Chance.Int(0, points.Count);
            CurrentEggPoints.Add(points[index], true);
            points.RemoveAt(index);
        }
    }
}
