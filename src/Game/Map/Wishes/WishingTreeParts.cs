/*
 * Builds a tree's ribbons, or a castle's flags, from their places in the plan, adds a hidden node
 * for the one that flies in, and hands both to the item component that shows them later. The kind
 * of tree decides picture, tilt and component alike.
 */
namespace orvel.game;

/// <summary>Hangs the ribbons of a tree's key "ribbons" on its looks.</summary>
internal static class WishingTreeParts
{
    private const string Art = "home/wishes/";
    private const int Colours = 4;

    public static void AddRibbons(SceneObject look, PlanThing tree, int stage)
    {
        var isCastle = tree.Node["kind"]?.Text == "castle";
        var token = isCastle ? "flag" : "ribbon";
        // Stages count from 1, the plan's list from 0.
        var ribbons = tree.Ribbons[stage - 1].Items.Select((place, i) =>
        {
            var holder =
                new SceneObject($"ribbon{i}", look)
                {
                    LocalPosition = new(place.Items[0].Number / 100, place.Items[1].Number / 100, 0),
                };
            var picture = AssetStore.Current.Sprite($"{Art}{token}_{(i % Colours) + 1}");
            // Tilts repeat every five ribbons as -16, 0, 16, -8 and 8 degrees, so neighbours
            // differ; flags stand straight and are not flipped.
            new SceneObject("Ribbon", holder) { LocalAngle = isCastle ? 0 : (i * 7 % 5 * 8) - 16 }
                .AddComponent(new SpriteRenderer(picture) { FlipX = !isCastle && i % 2 == 0, Order = 1 });
            return holder;
        }).ToArray();
        var flyNode = new SceneObject("flyNode", look);
        var flying = new SkeletonRenderer { Skeleton = "home/ribbon", Order = 2 };
        new SceneObject("flyRibbonAnim", flyNode).AddComponent(flying);
        flyNode.SetActive(false);
        look.AddComponent(isCastle
            ? new IslandWishingTreeItem { ribbons = ribbons, flyNode = flyNode, flyRibbonAnim = flying }
            : new MapWishingTreeItem { ribbons = ribbons, flyNode = flyNode, flyRibbonAnim = flying });
    }
}
