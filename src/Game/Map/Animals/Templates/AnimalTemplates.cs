/*
 * Builds the animals' objects in two ways. Register stores builders under template names for
 * birds, butterflies, bees and the duck, and these run only when a template is made. AddAreas
 * turns the plans of one place into areas at once: walkers, crabs and fish are built there and
 * then, while birds, butterflies and bees get only points and counts, which BuildArea hands to the
 * MapAnimalArea. AddBody and AddSkeleton give the animals their common parts.
 */
namespace orvel.game;

/// <summary>The animals, and the areas that the files of content/home/animals describe.</summary>
public sealed class AnimalTemplates : TemplateBook
{
    /// <summary>
    /// World units. A walking animal takes a long step much more slowly than a short one, so its paths are cut into steps of this
    /// length.
    /// </summary>
    private const float Step = 1.2f;

    public override void Register(TemplateSet templates)
    {
        foreach (var kind in Enum.GetValues<BirdType>())
        {
            // The height sizes the tap box, and a kind not named here gets 0.85. Each pass has its
            // own kind and height, so the stored builder keeps the right pair.
            var height = kind switch { BirdType.Flamingo => 1.9f, BirdType.Peacock or BirdType.BaldEagle => 1.3f, _ => 0.85f };
            templates.Register($"{MapAnimalArea.Templates}MapBird_{kind}",
                root => root.AddComponent(new MapBird { skeleton = AddBody(root, $"birds/{kind}", height, 0.7f) }));
        }

        templates.Register(MapAnimalArea.Templates + nameof(MapButterfly),
            static root => root.AddComponent(new MapButterfly { skeleton = AddBody(root, "butterfly", 0, 0.4f) }));
        templates.Register(MapAnimalArea.Templates + nameof(MapBee), static root =>
            root.AddComponent(new MapBee { skeleton = AddBody(root, "bee", 0, 0.3f, false), orderOffset = 1 }));
        // The paths are read inside the builder, so HomePlan.Current is asked when the duck is
        // made, not when it is registered.
        templates.Register(
            DuckMomAnimal.TemplatePath, static root => BuildDuck(root, DuckPaths(MapType.House), DuckPaths(MapType.Island)));
    }

    /// <summary>Gives a map or an area its animals, below the child "Animals".</summary>
    public static void AddAreas(SceneObject root, string place)
    {
        var holder = new SceneObject("Animals", root);
        foreach (var plan in HomePlan.Current.Animals.Where(plan => plan.In == place)) BuildArea(new(plan.Id, holder), plan);
    }

    public static void BuildArea(SceneObject root, AnimalPlan plan)
    {
        var birds = new SceneObject("Birds", root);
        var butterflies = new SceneObject("Butterflies", root);
        var bees = new SceneObject("Bees", root);
        var walkers = new SceneObject("Walkers", root);
        foreach (var perch in plan.Perches)
        {
            // A perch without a radius gets zero.
            At(perch, birds).AddComponent(new MapBirdPoint { targetBirdTypes = perch.Kinds, maxRadius = new(perch.Radius ?? 0) });
        }

        foreach (var flower in plan.Flowers)
        {
            // One flower serves both butterflies and bees, with the same radius but under separate
            // holders; Stays matters to the bees' point alone.
            var radius = flower.Radius ?? MapButterflyPoint.UsualRadius;
            At(flower, butterflies).AddComponent(new MapButterflyPoint { radius = radius });
            At(flower, bees).AddComponent(new MapBeeFlyPoint { radius = radius, isIdlePoint = flower.Stays });
        }

        foreach (var (kind, paths) in plan.Walkers) AddWalker(walkers, kind, paths);
        foreach (var holes in plan.Crabs) AddCrab(new("Crab", root), [.. holes.Select(hole => hole.Position)]);
        // Even indexes are gold: of three fish, the first and third are gold and the second is
        // spotted.
        foreach (var (index, spot) in plan.Fish.Index()) AddFish(At(spot, root, "Fish"), index % 2 == 0);
        // Added last, when the holders already have their points. The south point hangs below the
        // root and not below "Birds", which keeps it apart from the perches.
        root.AddComponent(new MapAnimalArea
        {
            TaskId = plan.Task,
            southPoint = plan.South == null ? null : At(plan.South, root, "South").AddComponent<MapBirdPoint>(),
            birdsHolder = birds, butterflysHolder = butterflies, beeHolder = bees, terrestrialAnimalsHolder = walkers,
            birdCount = plan.Count("birds"), butterflyCount = plan.Count("butterflies"), beeCount = plan.Count("bees"),
        });
    }

    /// <summary>
    /// The mother sits on the root, while colliders and skeletons sit on the child "Duck". Two
    /// drawings, each plain and flipped, make the four skeletons.
    /// </summary>
    public static DuckMomAnimal BuildDuck(SceneObject root, IReadOnlyList<Vector3[]> atHome, IReadOnlyList<Vector3[]> onTheIsland)
    {
        var duck = new SceneObject("Duck", root);
        duck.AddComponent(new BoxCollider { Offset = new(0, 0.5f), Size = new(1.1f, 1.2f), TakesPointer = true });
        duck.AddComponent(new FloorBody { Tag = DuckMomAnimal.Tag, Height = 0.6f });
        duck.AddComponent(new FloorTrigger { Radius = 0.7f });
        duck.AddComponent<SetSortingOrder>();
        var mother = root.AddComponent(new DuckMomAnimal
        {
            duckObj = duck, duckHousePaths = atHome, duckIslandPaths = onTheIsland,
            duckLeft = AddSkeleton(duck, "duck", true), duckRight = AddSkeleton(duck, "duck", false),
            duckLeftUp = AddSkeleton(duck, "duck_back", true), duckRightUp = AddSkeleton(duck, "duck_back", false),
        });
        // Has to come after the mother, because it needs a reference to her.
        duck.AddComponent(new DuckMomCollider { duckMomAnim = mother });
        return mother;
    }

    private static void AddCrab(SceneObject crab, Vector3[] holes) =>
        crab.AddComponent(new MapCrab { crabAnim = AddSkeleton(crab, "crab", false), movePoints = holes });

    private static void AddFish(SceneObject fish, bool isGold)
    {
        fish.AddComponent(new SkeletonRenderer
        {
            Skeleton = "animals/fish",
            Skin = isGold ? "gold" : "spotted",
            FlipX = !isGold,
        });
        fish.AddComponent(new SetSortingOrder { orderOffset = -1 });
        fish.AddComponent<MapFish>();
    }

    /// <summary>
    /// Joins the paths of all plans for that map into one list, so it no longer shows which area a
    /// path came from.
    /// </summary>
    private static Vector3[][] DuckPaths(MapType map) =>
        [.. HomePlan.Current.Animals.Where(plan => plan.In == map.ToString())
            .SelectMany(plan => plan.DuckPaths).Select(path => Array.ConvertAll(path, spot => spot.Position))];

    /// <summary>
    /// Spots are local to the parent, but crabs and walkers write theirs to Object.Position. The
    /// two agree only while the holders above stay unmoved.
    /// </summary>
    private static SceneObject At(AnimalSpot spot, SceneObject parent, string name = "Point") =>
        new(name, parent) { LocalPosition = spot.Position };

    /// <summary>All are drawn looking right.</summary>
    private static SkeletonRenderer AddSkeleton(SceneObject parent, string name, bool looksLeft) =>
        new SceneObject("Skeleton", parent)
            .AddComponent(new SkeletonRenderer { Skeleton = "animals/" + name, FlipX = looksLeft });

    /// <summary>What takes taps is on the skeleton, which flies away without its root.</summary>
    private static SkeletonRenderer AddBody(SceneObject root, string name, float height, float shyness, bool looksLeft = true)
    {
        const float Fingertip = 0.7f;
        // Walkers pass zero and so get no trigger.
        if (shyness > 0) root.AddComponent(new FloorTrigger { Radius = shyness });
        var skeleton = AddSkeleton(root, name, looksLeft);
        // Height 1.9 gives a box 1.1 wide and 1.9 high, raised by 0.76. Height 0 gives a square of
        // 0.7 around the skeleton's own position.
        skeleton.Object.AddComponent(
            new BoxCollider
            {
                Offset = new(0, height * 0.4f),
                Size = Vector2.Max(new(Fingertip), new(Math.Min(1.1f, height), height)),
                TakesPointer = true,
            });
        return skeleton;
    }

    private static void AddWalker(SceneObject holder, string kind, AnimalSpot[][] paths)
    {
        // Each path gets a burrow at its first spot. It is a sibling of the animal, not a child,
        // so it stays in sight when the hidden animal is switched off.
        foreach (var path in paths)
            At(path[0], holder, "Burrow")
                .AddComponent(
                    new SpriteRenderer(AssetStore.Current.Sprite("animals/burrow"))
                    {
                        SortingLayer = "Background",
                        Order = HomeTemplates.InFront,
                    });
        var animal = new SceneObject(kind, holder);
        // The kind must have an entry in WalkerKinds, and also names the skeleton.
        var (speed, skins) = AnimalPlan.WalkerKinds[kind];
        animal.AddComponent(
            new MapTerrestrialAnimal
            {
                skeleton = AddBody(animal, kind, 0.8f, 0),
                moveSpeed = speed,
                skins = skins,
                pathes = [.. paths.Select(InSteps)],
            });
    }

    /// <summary>
    /// Needs at least two spots: with one there would be a single point, and the animal would have
    /// nowhere to walk.
    /// </summary>
    private static MapTerrestrialPath InSteps(AnimalSpot[] path)
    {
        List<MapTerrestrialPoint> points = [new(path[0].Position, false)];
        foreach (var (from, to) in path.Zip(path.Skip(1)))
        {
            // A distance of 4 gives 3 steps of 1.33. As time grows with the square of a step, that
            // takes 5.33 / moveSpeed seconds instead of 16. Spots closer than half a step still
            // get one.
            var steps = Math.Max(1, (int)MathF.Round(Vector3.Distance(from.Position, to.Position) / Step));
            for (var i = 1; i <= steps; i++)
            {
                // Counting starts at 1 because the spot it leaves is already in the list. Only the
                // last step, which lands on the spot itself, may allow a stay.
                points.Add(new(Vector3.Lerp(from.Position, to.Position, i / (float)steps), i == steps && to.Stays));
            }
        }

        // The middle by count, not by length: of 4 points it is the third. The animal compares it
        // with the camera's place to choose a path.
        var middle = points[points.Count / 2].pos;
        return new(new(middle.X, middle.Y), points);
    }
}
