vec4 shade(vec2 uv, vec4 tint) {
  return texture2D(ps_s0, uv) * tint;
}
