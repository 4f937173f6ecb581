/*
 * Bundles placement, colour, material and wear into one record, which Studio reads when it shades
 * and inks a solid.
 */
using System.Numerics;
using static ContentBuilder.Art.Solids.Maths;
using static System.MathF;

namespace ContentBuilder.Art.Solids;

/// <summary>What a group hands down to the solids in it.</summary>
internal sealed record Style(Matrix4x4 ToWorld, Vector3 Colour, Stuff Stuff, float Worn, float Vary, float Line)
{
    public static readonly Style Plain = new(Matrix4x4.Identity, Maths.Colour("#fff6df"), Stuff.Named("paint"), 0, 0, 1);

    public (Sheet Sheet, Matrix4x4 ToLocal)[] Paints { get; init; } = [];

    public (Solid Solid, float Soft, bool Shows)[] Cuts { get; init; } = [];
}
