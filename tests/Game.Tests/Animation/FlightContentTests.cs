/*
 * Checks the real flight templates, loaded from the asset store, rather than ones made up in the
 * test. The constructor sets the store, registers the templates and listens to the log, and the
 * tests then go through the lists of names and look at the curves.
 */
namespace Game.Tests.Animation;

public sealed class FlightContentTests : ActionTestBase
{
    public FlightContentTests()
    {
        AssetStore.Use(FileAssetStore.Find());
        TemplateBook.RegisterAll(World);
        // An error in the log fails the assertion, so a problem that is only logged does not go
        // unseen.
        World.Log.Written += (level, text) => Assert.False(level == LogLevel.Error, text);
    }

    [Fact]
    public void Every_shared_flight_leads_from_start_to_end()
    {
        var manager = new SceneObject("curves").AddComponent<AnimCurveManager>();
        Assert.Same(manager, AnimCurveManager.Current);
        foreach (var name in AnimCurveManager.CurveNames)
        {
            var template = manager.Object.Find(name + "(Clone)")?.GetComponent<AnimCurveTemplate>();
            Assert.NotNull(template);
            // A shared flight multiplies these curves by the distance, so they must run from 0 to
            // 1 to start and end in the right place.
            Assert.Equal((0, 1), (template.animX.At(0), template.animX.At(1)));
            Assert.Equal((0, 1), (template.animY.At(0), template.animY.At(1)));
            Assert.InRange(template.animScaleX.At(1), 0.2f, 1.1f);
        }
    }

    [Fact]
    public void Flights_of_rewards_and_windows_set_the_size_whenever_they_run()
    {
        foreach (var name in FlightTemplates.SingleNames)
        {
            var flight = AssetUtility.CreateCurveTemplate(name)!;
            Assert.Equal(name, flight.Object.Name);
            Assert.True(flight.CurveMaxDuration > 0, name);
            if (name.StartsWith("PropFly", StringComparison.Ordinal))
            {
                // A scale curve without keys leaves that axis as it was, so both need keys to set
                // the size.
                Assert.True(flight.animScaleX.HasKeys && flight.animScaleY.HasKeys, name);
            }
        }
    }
}
