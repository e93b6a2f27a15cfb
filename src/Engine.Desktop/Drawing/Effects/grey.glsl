vec4 shade(vec2 uv, vec4 tint) {
  vec4 color = pixel(uv);
  return vec4(vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), color.a) * tint;
}
