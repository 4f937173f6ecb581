/*
 * Writes GLSL for one vertex shader and a family of fragment shaders, has EffectContainer pack
 * them, and loads the bytes as a single effect. The constructor does this once and keeps the pass
 * of each technique in an array. While drawing, LookThrough stores the matrix and Apply activates
 * a pass, so a new matrix needs an Apply after it to be seen.
 */
using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace Stage.MonoGame;

/// <summary>
/// The shader that draws every batch, in one version for each number of textures, with and without a hard edge.
/// </summary>
internal sealed class BatchShader : IDisposable
{
    /// <summary>
    /// The x of vs_v3 carries two values: twice the texture slot, plus an effect strength below 2.
    /// So 4.25 comes apart into slot 2 and strength 0.25.
    /// </summary>
    private const string VertexCode = """
        uniform vec4 vs_uniforms_vec4[4];
        uniform vec4 posFixup;
        attribute vec4 vs_v0;
        attribute vec4 vs_v1;
        attribute vec4 vs_v2;
        attribute vec4 vs_v3;
        varying vec4 tint;
        varying vec2 place;
        varying vec4 effect;
        varying float slot;

        void main()
        {
            gl_Position = vec4(dot(vs_v0, vs_uniforms_vec4[0]), dot(vs_v0, vs_uniforms_vec4[1]), 0.0, 1.0);
            gl_Position.y *= posFixup.y;
            gl_Position.xy += posFixup.zw;
            tint = vs_v2;
            place = vs_v1.xy;
            slot = floor(vs_v3.x * 0.5);
            effect = vec4(vs_v3.x - slot * 2.0, vs_v3.yzw);
        }
        """;

    /// <summary>Name, usage and index of what the vertex shader reads.</summary>
    private static readonly string[] Attributes = ["vs_v0 0 0", "vs_v1 2 0", "vs_v2 1 0", "vs_v3 2 1"];

    /// <summary>
    /// Must rise, since Apply takes the first count that is large enough.
    /// </summary>
    private static readonly int[] TextureCounts = [1, 2, 4, DrawBrush.MostTextures];

    private readonly Effect _effect;
    private readonly EffectParameter _toScreen;
    private readonly EffectPass[] _passes;

    public BatchShader(GraphicsDevice device)
    {
        // Soft edge first, then hard, for each count: Apply works out its index from this order.
        var codes =
            TextureCounts.SelectMany(count => new[] { (FragmentCode(count, false), count), (FragmentCode(count, true), count) });
        _effect = new Effect(device, EffectContainer.Build(VertexCode, Attributes, codes.ToArray()));
        _toScreen = _effect.Parameters[EffectContainer.MatrixName];
        _passes = _effect.Techniques.Select(technique => technique.Passes[0]).ToArray();
    }

    public void Dispose() => _effect.Dispose();

    public void LookThrough(in System.Numerics.Matrix4x4 viewProjection) => _toScreen.SetValue(viewProjection);

    /// <param name="textures">How many the batch has.</param>
    /// <param name="hardEdge">True leaves out what is nearly transparent, so that a stencil is written in the shape of the
    /// picture.</param>
    public void Apply(int textures, bool hardEdge)
    {
        // Three textures stop at version 2, made for 4, which gives pass 4, or 5 with a hard edge.
        // A number above the last count would run off the array.
        var version = 0;
        while (TextureCounts[version] < textures) version++;
        _passes[(version * 2) + (hardEdge ? 1 : 0)].Apply();
    }

    private static string FragmentCode(int textures, bool hardEdge)
    {
        var code = new StringBuilder();
        for (var i = 0; i < textures; i++) code.AppendLine($"uniform sampler2D ps_s{i};");
        code.AppendLine("""
            varying vec4 tint;
            varying vec2 place;
            varying vec4 effect;
            varying float slot;

            void main()
            {
                vec4 color;
            """);
        // Comparing with a half keeps small errors of interpolation from changing the slot. The
        // last sampler has no test and takes what remains.
        for (var i = 0; i < textures - 1; i++) code.AppendLine($"    if (slot < {i}.5) color = texture2D(ps_s{i}, place); else");
        code.AppendLine($"    color = texture2D(ps_s{textures - 1}, place);");
        // With effect.z 0.5 and effect.w 0.1, alpha up to 0.4 becomes 0 and from 0.6 on becomes 1.
        // A width of 0 skips this, as smoothstep is undefined between equal edges.
        code.AppendLine("""
                if (effect.w > 0.0) color = vec4(smoothstep(effect.z - effect.w, effect.z + effect.w, color.a));
            """);
        // Comes before the tint, so a faint tint does not alter the shape in the stencil.
        if (hardEdge) code.AppendLine("    if (color.a < 0.5) discard;");
        code.AppendLine("""
                color.rgb = mix(color.rgb, vec3(color.a), effect.y);
                color *= tint;

                // What is grey fades to the tones of pale wood.
                float light = dot(color.rgb, vec3(0.299, 0.587, 0.114));
                color.rgb = mix(color.rgb, light * vec3(0.42, 0.52, 0.56) + color.a * vec3(0.58, 0.40, 0.22), effect.x);
                gl_FragColor = color;
            }
            """);
        return code.ToString();
    }
}
