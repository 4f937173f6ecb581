/*
 * Holds the drawings for ThingsDemo as a table from a short name to a board, apart from the code
 * that uses them. Each text line is a row, spaces part the cells, and slashes join what lies on
 * one cell, such as a piece and the layers with it. The boards are grouped by sort of thing, and
 * "ways" mixes belts, rails and other things that depend on their neighbours, so its cells can't
 * be moved about singly.
 */
namespace orvel.game;

/// <content>The boards, in the marks of the levels.</content>
internal sealed partial class ThingsDemo
{
    /// <summary>
    /// Rows have nine cells, or eight in "toys", and a mark added or lost shifts all that follow in
    /// its line. In "toys" the sizes after Un read rows by columns, counted up and to the right
    /// from the marked cell: Un4x3 takes the first three columns in all four rows, and Un3x2 the
    /// next two columns in the lower three. The four sizes need 12 + 6 + 4 + 2 = 24 cells, exactly
    /// the number marked _/i, so a changed size needs a changed patch of those. The arrows in the
    /// second and third rows of "ways" close a ring.
    /// </summary>
    private static readonly Dictionary<string, string> Boards = new()
    {
        ["layers"] = """
            r/i2   b/i2   y/i2   g/i    p/i    k/i    r/h    b/h    g/h
            r/t3   b/t3   y/t3   g/t2   p/t2   k/t2   r/t    b/t    n/t
            r/j    b/j    y/j    g/j    p/j    k/j    n/j    b      g
            r/Pz2  b/Pz2  y/Pz2  g/Pz   p/Pz   k/Pz   r/Bb   b/Bb   y/Bb
            r/Ib2  b/Ib2  y/Ib2  g/Ib   p/Ib   k/Ib   n/Ib   b      g
            r/Ja3  b/Ja3  y/Ja3  g/Ja2  p/Ja2  k/Ja2  r/Ja   b/Ja   n/Ch:y
            Lo:r   r/Ch:r b/Ch:r g/Ch:r Lo:b   r/Ch:b b/Ch:b Lo:y   r/Ch:y
            """,
        ["machines"] = """
            Hj:1   Hj:2   Jj     Pb     Bn     Ew     Al     Al:1   Cp
            Cl:r9  Cl:b8  Cl:g12 Cl:y20 Cl:p3  Ck2    Ck     Te:1   Te:2
            Lm9:r< Lm9:b> Lm9:g^ Lm9:yv Ps     Bl     Bk:b   Cr     Fs
            Am:1   Am:2   Am:3   Am:5   _      _      _      Tt     Ts
            _      _      _      _      _      _      _      Tc:1   Tc:2
            Ta8    _      Ta5    _      Tr5    _      _      _      r
            """,
        ["creatures"] = """
            Cm:r  Cm:b  Cm:g  Cm:y  Cm:p  Cm:n  Cm:k  Mu:1  Mu
            Gi:r  Gi:b  Gi:g  Gi:y  Gi:p  Gi:n  Gi:k  Wp:r  Wp:b
            Fi:r  Fi:b  Fi:g  Fi:y  Fi:p  Fi:n  Fi:k  Fa    Fd
            Fm2:r Fm2:b Fm2:g Fm2:y Fm:p  Fm:n  Fm:k  Lp    Wp:y
            r'    b'    g'    y'    p'    n'    k'    St3   St2
            Ab5   Ab4   Ab3   Ab2   Ab    Mb4   Mb3   Mb2   Mb
            """,
        ["pieces"] = """
            W6    W5    W4    W3    W2    W     S2    S     Ca
            Bu4:1 Bu4:1 Bu3:2 Bu2:3 Bu:4  Lo:r  Lo:b  Lo:g  Lo:y
            r     b     No:1  No:2  No:3  Lo:p  Lo:n  Lo:k  Ca
            La2   La2   La2   Fw3   Fw2   Fw    Ke:r  Ke:b  Ke:g
            Ke:y  Ke:p  Ke:n  Ke:k  r     b     y     g     p
            _     _     _     _     _     _     _     _     r
            Um    _     Um:2  _     Um:4  _     Do5   _     b
            """,
        ["toys"] = """
            _/i       _/i       _/i       .         .         .         .         .
            _/i       _/i       _/i       _/i       _/i       .         .         .
            _/i       _/i       _/i       _/i       _/i       _/i       _/i       _/i
            _/i/Un4x3 _/i       _/i       _/i/Un3x2 _/i       _/i/Un2x2 _/i       _/i/Un2x1
            """,
        ["ways"] = """
            r          b/In1      g          y          p          r          b          y          r
            b/^>       g/>        y/>v       r          b          y          g          p          b
            r/<^       b/<        g/v<       y          p          r/Cc       b          g          y
            Fo/w>      Fo/w>      Fo         b/Out1     r          b          g          y          g
            Fo         r          Fs/w^      y          b          r          y          b          r
            r          g          b          b/Ru:b     g/Ru:y     b/Co       g/w>1      r/w>1      b
            Tc:2/=>    Tc:1/=>    r/=>       b/=>       y/=>v      r          b          y          g
            r/i        b/i        y/i        g/i        Ts/=v      r/i        b/i        g          y/X
            r/i/Un2x1  b/i        g/i/Un1x2> y/i        r          b/i/Dk2x2  g/i        y/X        r/X
            """,
    };
}
