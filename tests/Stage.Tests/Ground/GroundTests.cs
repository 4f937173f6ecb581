/*
 * Feeds Ground.At one unit along each axis in turn, so that a wrong factor or sign shows in its
 * own row.
 */
using System.Numerics;

namespace Stage.Tests.Ground;

public sealed class GroundTests
{
    [Theory]
    [InlineData(1, 0, 0, 1, 0.5, 0.866)]
    [InlineData(0, 1, 0, -1, 0.5, 0.866)]
    [InlineData(0, 0, 1, 0, 1.2247, -0.7071)]
    public void A_metre_of_the_plan_lands_where_the_drawings_expect_it(
        float x, float z, float height, float X, float Y, float Z) =>
            Assert.True(Vector3.Distance(new(X, Y, Z), Stage.Ground.At(x, z, height)) < 0.001f);
}
