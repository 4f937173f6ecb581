/*
 * Serialises shader source and its tables into one byte array, strictly front to back. Build sets
 * up the stream and Write fixes the order of the sections: uniform block, shaders, parameters,
 * techniques. The sections refer to each other by position, so moving or adding an entry in one
 * means changing the numbers in the others. The type of each written value matters too, because it
 * decides how many bytes go out.
 */
using System.Text;

namespace Stage.MonoGame;

/// <summary>
/// Wraps plain GLSL in the file format that the graphics library loads its effects from, since its own compiler runs on
/// one system only. There is one matrix parameter and one texture parameter that stands for all samplers.
/// </summary>
internal sealed class EffectContainer
{
    public const string MatrixName = "ToScreen";

    private readonly BinaryWriter _writer;

    private EffectContainer(BinaryWriter writer) => _writer = writer;

    /// <summary>Every fragment shader, given with its number of textures, becomes a technique of its own.</summary>
    public static byte[] Build(
        string vertexShader, string[] attributes, IReadOnlyList<(string Code, int Textures)> fragmentShaders)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        new EffectContainer(writer).Write(vertexShader, attributes, fragmentShaders);
        writer.Flush();
        return stream.ToArray();
    }

    private void Write(string vertexShader, string[] attributes, IReadOnlyList<(string Code, int Textures)> fragmentShaders)
    {
        Mark();
        _writer.Write((byte)11);
        _writer.Write((byte)0);
        _writer.Write(Key(vertexShader, fragmentShaders));

        // One uniform block of 64 bytes, the four vec4 that the vertex shader declares under this
        // name. It is filled from parameter 0, the matrix, starting at offset 0.
        _writer.Write(1);
        _writer.Write("vs_uniforms_vec4");
        _writer.Write((short)64);
        _writer.Write(1);
        _writer.Write(0);
        _writer.Write((short)0);

        // The vertex shader goes first and so has index 0; the fragment shaders follow from 1.
        _writer.Write(fragmentShaders.Count + 1);
        WriteVertexShader(vertexShader, attributes);
        foreach (var (code, textures) in fragmentShaders) WriteFragmentShader(code, textures);

        _writer.Write(2);
        // The matrix has to stay parameter 0 and the texture parameter 1, as the uniform block and
        // the samplers point to them by these numbers.
        WriteParameter(kind: 2, type: 3, MatrixName, rows: 4);
        // The starting value of the matrix, 16 floats of 4 bytes, belongs directly behind its
        // description. The texture has none.
        _writer.Write(new byte[64]);
        WriteParameter(kind: 3, type: 7, "Picture", rows: 0);

        _writer.Write(fragmentShaders.Count);
        for (var i = 0; i < fragmentShaders.Count; i++) WriteTechnique(i);
        Mark();
    }

    /// <summary>
    /// The u8 literal goes out as four bare bytes; a string would get its length in front.
    /// </summary>
    private void Mark() => _writer.Write("MGFX"u8);

    /// <summary>The library shares effects of one key.</summary>
    private static int Key(string vertexShader, IReadOnlyList<(string Code, int Textures)> fragmentShaders)
    {
        // Computed from the letters, so the same text gives the same key in each run. Starting
        // with "u", which is 117, the first step gives 17 * 31 + 117 = 644. Overflow just wraps.
        var key = 17;
        foreach (var letter in vertexShader.Concat(fragmentShaders.SelectMany(shader => shader.Code)))
        {
            key = unchecked((key * 31) + letter);
        }
        return key;
    }

    private void WriteVertexShader(string code, string[] attributes)
    {
        WriteCode(isVertexShader: true, code);
        _writer.Write((byte)0);
        _writer.Write((byte)1);
        _writer.Write((byte)0);
        _writer.Write((byte)attributes.Length);
        foreach (var attribute in attributes)
        {
            // Each entry needs a name and two numbers from 0 to 255, parted by single spaces, or
            // parsing throws.
            var parts = attribute.Split(' ');
            _writer.Write(parts[0]);
            _writer.Write(byte.Parse(parts[1]));
            _writer.Write(byte.Parse(parts[2]));
            _writer.Write((short)0);
        }
    }

    private void WriteFragmentShader(string code, int textures)
    {
        WriteCode(isVertexShader: false, code);
        _writer.Write((byte)textures);
        for (var i = 0; i < textures; i++)
        {
            // Sampler i reads texture slot i, and its name must match the one that BatchShader
            // declares. The closing 1 is the index of the shared texture parameter.
            _writer.Write((byte)0);
            _writer.Write((byte)i);
            _writer.Write((byte)i);
            _writer.Write(false);
            _writer.Write($"ps_s{i}");
            _writer.Write((byte)1);
        }

        _writer.Write((byte)0);
        _writer.Write((byte)0);
    }

    private void WriteCode(bool isVertexShader, string code)
    {
        // The length counts bytes, not letters. ASCII turns any other letter into a question mark,
        // so shader text should keep to it.
        var bytes = Encoding.ASCII.GetBytes(code);
        _writer.Write(isVertexShader);
        _writer.Write("");
        _writer.Write("main");
        _writer.Write(bytes.Length);
        _writer.Write(bytes);
    }

    private void WriteParameter(byte kind, byte type, string name, byte rows)
    {
        _writer.Write(kind);
        _writer.Write(type);
        _writer.Write(name);
        _writer.Write("");
        _writer.Write(0);
        // Rows, then columns: 4 makes a 4 by 4 matrix, 0 suits a texture.
        _writer.Write(rows);
        _writer.Write(rows);
        _writer.Write(0);
        _writer.Write(0);
    }

    private void WriteTechnique(int number)
    {
        _writer.Write(number.ToString());
        _writer.Write(0);
        _writer.Write(1);
        _writer.Write("");
        _writer.Write(0);
        _writer.Write(0);
        // Pairs vertex shader 0, written just before, with the fragment shader of this technique:
        // technique 0 uses shader 1.
        _writer.Write(number + 1);
        // No blend, depth or rasterizer state is stored, so applying a pass leaves those that
        // Painter has set.
        _writer.Write(false);
        _writer.Write(false);
        _writer.Write(false);
    }
}
