/*
 * Looks at and pokes the people, animals and things of the current map, and prints or counts some
 * of them. Find turns a name into an object and MiddleOf turns that into a point, which Watch and
 * Poke use to aim the camera. Poke also clicks there and checks for a reaction, starting over each
 * frame while its target is hidden or away. The steps reach the map through the Map property,
 * which throws outside the home.
 */
namespace orvel.game;

/// <summary>What scripts may do with the people and animals of the home.</summary>
public sealed class LifeScriptSteps : ScriptStepBook
{
    /// <summary>A bird may circle for half a minute, and set off again as soon as it has landed.</summary>
    private const double Patience = 120;

    protected override string Help => """
          poke NAME                click a person, a thing or a bird on the ground, and fail unless it answers
          watch NAME|X,Z [SIZE]    put the home's camera on somebody, an animal or a place of the plan, and zoom
          people                   print where everybody is, and what he does
          bonus-birds N            fail unless so many birds of the bonus levels are on the map
        """;

    private static MapManager Map => MapManager.Current ?? throw new ArgumentException("This is not the home.");

    protected override void AddTo(ScriptSteps steps)
    {
        steps.Add("poke", words => Poke(words[0]));
        steps.Add("watch", Watch);
        steps.Add("people", static _ => PrintPeople());
        steps.Add("bonus-birds", words => CountBirds(Number(words[0])));
    }

    private static float Decimal(string word) => float.Parse(word, System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>
    /// Objects of the map come first, then animals by the name of their object. A bird in the air
    /// is left out, so Poke goes on waiting until it has landed.
    /// </summary>
    private static SceneObject? Find(string name) => Map.MapObjects.GetValueOrDefault(name)?.Object
        ?? Map.Object.GetComponentsInChildren<MapAnimal>()
            .Find(animal => animal.Object.Name == name && animal is not MapFlyingAnimal { IsInAir: true })?.Object;

    /// <summary>
    /// Tries the thing's own middle, then the centre of the first collider in its tree, and last
    /// its bare position.
    /// </summary>
    private static Vector3 MiddleOf(SceneObject thing) => thing.GetComponent<MapEnviromentObject>()?.Middle
        ?? (thing.GetComponentInChildren<Collider>() is { } body
            ? body.Object.LocalToWorld(new(body.Offset, 0))
            : thing.Position);

    private static IEnumerator<Wait?> Watch(IReadOnlyList<string> words)
    {
        if (words.Count > 1) Map.mapCamera.SetOrthographicSize(Decimal(words[1]));
        // Exactly one comma makes it a place: "12.5,-3" is read as X and Z. Anything else is
        // looked up as a name.
        var place = words[0].Split(',') is [var x, var z]
            ? Ground.At(Decimal(x), Decimal(z))
            : MiddleOf(Find(words[0]) ?? throw new ArgumentException($"{words[0]} is not there."));
        Map.mapCamera.ViewPosition(place, 0);
        yield return null;
    }

    /// <summary>They move, and walk behind each other: it waits until the one it means is foremost.</summary>
    private static IEnumerator<Wait?> Poke(string name)
    {
        var world = World.Current;
        var end = Wait.Seconds(Patience);
        // Stays true once the map has reported a click on this name; clicks on others don't reset
        // it.
        var wasClicked = false;
        var why = "It was never there";
        void Hear(string id) => wasClicked |= id == name;
        EventManager.RegisterEvent<string>(MapManager.MAP_OBJECT_ON_CLICK, Hear);
        while (!end.IsOver)
        {
            // The target may be walking, so the camera is put on it again in each round. The frame
            // that follows lets the view catch up, and the name is looked up anew because the
            // target may have left or taken off by then.
            if (Find(name) is { } seen) Map.mapCamera.ViewPosition(MiddleOf(seen), 0);
            yield return null;
            if (Find(name) is not { } target) continue;
            var pixel = Map.mapCamera.camera.WorldToScreen(MiddleOf(target));
            var foremost = Map.HitsAt(pixel).FirstOrDefault()?.Object;
            // Kept for the message after the time is up: it tells what was in front at the last
            // look.
            why = $"{foremost?.Name ?? "Nothing"} was there";
            // Clicks only if the foremost hit belongs to the target; with no hit at all the
            // comparison is with null and the round is skipped. CanClick can hold up only those
            // that have a MapObject, so animals without one pass.
            if (foremost?.IsBelow(target) != true || target.GetComponent<MapObject>()?.CanClick() == false) continue;
            for (var tap = new WorldDriver(world).Tapping(pixel); tap.MoveNext();) yield return tap.Current;
            EventManager.UnregisterEvent<string>(MapManager.MAP_OBJECT_ON_CLICK, Hear);
            // A bird answers by being in the air after the tap. For the others the map must have
            // reported the click, and either an animation is playing or a feedback cutscene is
            // there.
            var answers = target.GetComponent<MapFlyingAnimal>()?.IsInAir
                ?? (wasClicked
                    && (target.GetComponentInChildren<MapSkinAnim>()?.CurrAnimName.Length > 0
                        || CutsceneManager.Current!.Has(CutsceneStartType.Feedback)));
            // There is one tap only. A target that was clicked and stays still fails at once,
            // without using up the remaining time.
            if (answers) yield break;
            throw new ArgumentException($"{name} does not answer.");
        }

        throw new ArgumentException($"{name} could not be clicked. {why}.");
    }

    private static IEnumerator<Wait?> PrintPeople()
    {
        foreach (var (id, person) in Map.People)
        {
            var place = person.Stance.Place;
            var point = person.CurrMapPoint?.id ?? "nothing";
            Console.WriteLine($"{id} {person.figure.State} at {place.X:0.0},{place.Y:0.0} for {point}");
        }

        yield break;
    }

    private static IEnumerator<Wait?> CountBirds(int expected)
    {
        // Birds on the map from another source are not counted, and the number must match exactly,
        // so too many fail as well.
        var found =
            Map.bonusLevelMapAnimalArea?.Birds.Count(bird => bird.MapAnimalGenerateSource == MapAnimalGenerateSource.BonusLevel);
        if (found != expected) throw new ArgumentException($"There are {found}.");
        yield break;
    }
}
